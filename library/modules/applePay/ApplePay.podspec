Pod::Spec.new do |s|
  s.name = 'ApplePay'
  s.version = '1.0.0'
  s.summary = "The iPhone's payment sheet"
  s.homepage = 'https://mirel.example.com'
  s.license = 'UNLICENSED'
  s.author = 'Mirel'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.source_files = '*.swift'
  s.frameworks = 'PassKit'
  s.dependency 'ExpoModulesCore'
end
