import ExpoModulesCore
import PassKit

/// What the app asks for, in the words of the web's payment requests.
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
    // Whatever language the phone speaks, the app writes a point.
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
    // Whoever keeps the shop's settings may have written blanks between them.
    networks[$0.trimmingCharacters(in: .whitespaces)]
  }
  result.countryCode = merchant.countryCode
  result.currencyCode = merchant.currencyCode
  result.paymentSummaryItems = (request.details.displayItems + [request.details.total]).map { $0.summary }
  return result
}

/// The phone's payment sheet, from its rise until it has gone.
final class PaymentSheet: NSObject, PKPaymentAuthorizationControllerDelegate {
  private let controller: PKPaymentAuthorizationController
  /// Waits for the shopper's card.
  private var answer: Promise?
  /// Tells the sheet how the payment went.
  private var tell: ((PKPaymentAuthorizationResult) -> Void)?
  /// Waits until the sheet has gone.
  private var end: Promise?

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
      // Told of a failure, the sheet would stay open for another try.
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

    AsyncFunction("complete") { (result: String, promise: Promise) in
      guard let sheet = self.sheet else {
        return promise.resolve()
      }
      sheet.complete(isPaid: result == "success", promise)
    }
    .runOnQueue(.main)
  }
}
