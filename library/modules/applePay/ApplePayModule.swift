import ExpoModulesCore
import PassKit

/// The app's request for a payment. Its fields have the same names as in a browser's payment request.
struct PaymentRequest: Record {
  @Field var methodData: [PaymentMethod] = []
  @Field var details: Details = Details()
}

struct PaymentMethod: Record {
  @Field var data: Merchant = Merchant()
}

struct Merchant: Record {
  @Field var merchantIdentifier: String = ""
  @Field var supportedNetworks: [String] = []
  @Field var countryCode: String = ""
  @Field var currencyCode: String = ""
}

struct Details: Record {
  @Field var displayItems: [Item] = []
  @Field var total: Item = Item()
}

struct Item: Record {
  @Field var label: String = ""
  @Field var amount: Amount = Amount()

  var summary: PKPaymentSummaryItem {
    // The app writes amounts with a decimal point, whatever the language of the phone is.
    let value = NSDecimalNumber(string: amount.value, locale: Locale(identifier: "en_US_POSIX"))
    return PKPaymentSummaryItem(label: label, amount: value)
  }
}

struct Amount: Record {
  @Field var value: String = ""
}

private let networks: [String: PKPaymentNetwork] = [
  "visa": .visa,
  "mastercard": .masterCard,
  "discover": .discover,
  "amex": .amex,
  "mada": .mada
]

private func makeRequest(_ request: PaymentRequest) -> PKPaymentRequest {
  let merchant = request.methodData.first?.data ?? Merchant()
  let result = PKPaymentRequest()
  result.merchantIdentifier = merchant.merchantIdentifier
  result.merchantCapabilities = .threeDSecure
  result.supportedNetworks = merchant.supportedNetworks.compactMap {
    // The shop's settings may have spaces around the names.
    networks[$0.trimmingCharacters(in: .whitespaces)]
  }
  result.countryCode = merchant.countryCode
  result.currencyCode = merchant.currencyCode
  result.paymentSummaryItems = (request.details.displayItems + [request.details.total]).map { $0.summary }
  return result
}

/// One payment sheet of the phone, from its opening until it has closed.
final class PaymentSheet: NSObject, PKPaymentAuthorizationControllerDelegate {
  private let controller: PKPaymentAuthorizationController
  /// Resolves with the data of the shopper's card, or with nothing when they close the sheet.
  private var answer: Promise?
  /// Gives the sheet the result of the payment. Missing once the sheet has closed.
  private var tell: ((PKPaymentAuthorizationResult) -> Void)?
  /// Resolves when the sheet has closed after a successful payment.
  private var end: Promise?

  var isWaitingForResult: Bool { tell != nil }

  init(_ request: PaymentRequest) {
    controller = PKPaymentAuthorizationController(paymentRequest: makeRequest(request))
    super.init()
    controller.delegate = self
  }

  func show(_ promise: Promise) {
    answer = promise
    controller.present { isShown in
      if !isShown {
        self.answer?.reject("ERR_APPLE_PAY", "The payment sheet does not open")
        self.answer = nil
      }
    }
  }

  func complete(isPaid: Bool, _ promise: Promise) {
    guard let tell else {
      return promise.resolve()
    }
    self.tell = nil
    if isPaid {
      end = promise
      tell(PKPaymentAuthorizationResult(status: .success, errors: nil))
    } else {
      // With a failure as the result, the sheet would stay open for another try.
      controller.dismiss { promise.resolve() }
    }
  }

  func paymentAuthorizationController(
    _ controller: PKPaymentAuthorizationController,
    didAuthorizePayment payment: PKPayment,
    handler completion: @escaping (PKPaymentAuthorizationResult) -> Void
  ) {
    tell = completion
    let data = try? JSONSerialization.jsonObject(with: payment.token.paymentData)
    let token: [String: Any] = [
      "transactionIdentifier": payment.token.transactionIdentifier,
      "paymentData": data ?? NSNull()
    ]
    answer?.resolve(token)
    answer = nil
  }

  func paymentAuthorizationControllerDidFinish(_ controller: PKPaymentAuthorizationController) {
    // The shopper or the phone can close the sheet before the app knows the result of the payment. `complete` then has no
    // sheet to wait for.
    tell = nil
    controller.dismiss {
      self.answer?.resolve()
      self.answer = nil
      self.end?.resolve()
      self.end = nil
    }
  }
}

public final class ApplePayModule: Module {
  private var sheet: PaymentSheet?

  public func definition() -> ModuleDefinition {
    Name("ApplePay")

    AsyncFunction("canMakePayments") {
      return PKPaymentAuthorizationController.canMakePayments()
    }

    AsyncFunction("show") { (request: PaymentRequest, promise: Promise) in
      let sheet = PaymentSheet(request)
      self.sheet = sheet
      sheet.show(promise)
    }
    .runOnQueue(.main)

    AsyncFunction("isWaitingForResult") {
      return self.sheet?.isWaitingForResult ?? false
    }
    .runOnQueue(.main)

    AsyncFunction("complete") { (result: String, promise: Promise) in
      guard let sheet = self.sheet else {
        return promise.resolve()
      }
      sheet.complete(isPaid: result == "success", promise)
    }
    .runOnQueue(.main)
  }
}
