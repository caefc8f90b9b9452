namespace VornEngine;

/// <summary>Why a purchase has failed.</summary>
public enum EPurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
}

/// <summary>Why the store did not open.</summary>
public enum EInitializationFailureReason
{
    PurchasingUnavailable = 0,
    NoProductsAvailable = 1,
    AppNotKnown = 2,
}

/// <summary>Whether the store may close a transaction, or keeps it until it is confirmed.</summary>
public enum EPurchaseProcessingResult
{
    Complete = 0,
    Pending = 1,
}
