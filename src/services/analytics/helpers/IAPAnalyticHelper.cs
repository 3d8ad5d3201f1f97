/*
 * Reports purchase steps as legacy UI events under three action names, all through
 * UIAnalyticHelper.SendLegacyUIEvent. The two methods that take a PurchaseHandle send its identity
 * hash as value_int, which ignores any override of GetHashCode and so stays the same while the
 * handle's data changes. The system event has no handle and leaves that number at its default.
 */
using System.Runtime.CompilerServices;

/// <summary>The events of a purchase, which its handle's hash joins together.</summary>
public static class IAPAnalyticHelper
{
    public static void SendIAPEvent(PurchaseHandle purchase, string uiEvent, string errorMsg = "", string? stackTrace = null,
        int ui_int_data2 = 0) =>
        UIAnalyticHelper.SendLegacyUIEvent("iap", uiEvent, purchase.fullProductId, errorMsg, purchase.TransactionId,
            RuntimeHelpers.GetHashCode(purchase), ui_int_data2, attr36: purchase.OrderId, attr56: stackTrace);

    public static void SendIAPSystemEvent(string uiEvent, string errorMsg = "", string? stackTrace = null, int ui_int_data2 = 0) =>
        UIAnalyticHelper.SendLegacyUIEvent("iap_system", uiEvent, "", errorMsg, value_int2: ui_int_data2, attr56: stackTrace);

    /// <summary>
    /// The status text travels in the place where SendIAPEvent puts the error message.
    /// </summary>
    public static void SendIAPCallbackEvent(PurchaseHandle purchase, string methodName) =>
        UIAnalyticHelper.SendLegacyUIEvent("iap_callback", methodName, purchase.fullProductId, purchase.Status.ToString(),
            purchase.TransactionId, RuntimeHelpers.GetHashCode(purchase), attr36: purchase.OrderId);
}
