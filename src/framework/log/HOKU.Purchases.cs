public static partial class HOKU
{
    /// <summary>Reports a step of a purchase, without a line in the log.</summary>
    public static void IAPInfo(PurchaseHandle purchase, string uiEvent, string errorMsg = "", string? stackTrace = null) =>
        Inst.IAPInfo(purchase, uiEvent, errorMsg, stackTrace);

    /// <summary>
    /// Reports the step as IAPInfo does and also writes a warning to the log.
    /// </summary>
    public static void IAPWarn(PurchaseHandle purchase, string uiEvent, string errorMsg = "", string? stackTrace = null) =>
        Inst.IAPWarn(purchase, uiEvent, errorMsg, stackTrace);

    public static void IAPError(PurchaseHandle purchase, string uiEvent, string errorMsg = "", string? stackTrace = null) =>
        Inst.IAPError(purchase, uiEvent, errorMsg, stackTrace);

    public partial interface IHOKUImp
    {
        /// <summary>
        /// Has no default values: the static methods above supply the empty message and the null
        /// stack trace.
        /// </summary>
        void IAPInfo(PurchaseHandle purchase, string uiEvent, string errorMsg, string? stackTrace);

        void IAPWarn(PurchaseHandle purchase, string uiEvent, string errorMsg, string? stackTrace);

        void IAPError(PurchaseHandle purchase, string uiEvent, string errorMsg, string? stackTrace);
    }

    private sealed partial class HOKUImp
    {
        /// <summary>
        /// The other two end here as well and pass the same arguments, so the event doesn't tell a
        /// warning or an error from plain information; only the log line does.
        /// </summary>
        public void IAPInfo(PurchaseHandle purchase, string uiEvent, string errorMsg, string? stackTrace) =>
            IAPAnalyticHelper.SendIAPEvent(purchase, uiEvent, errorMsg, stackTrace, 0);

        public void IAPWarn(PurchaseHandle purchase, string uiEvent, string errorMsg, string? stackTrace)
        {
            // Qualified, because plain Warn would mean this class's own methods. The line leaves
            // out the stack trace, which goes only with the event.
            HOKU.Warn(Describe(purchase, uiEvent, errorMsg), Topic.IAP);
            IAPInfo(purchase, uiEvent, errorMsg, stackTrace);
        }

        public void IAPError(PurchaseHandle purchase, string uiEvent, string errorMsg, string? stackTrace)
        {
            Error_DEPRECATED(Describe(purchase, uiEvent, errorMsg), Topic.IAP);
            IAPInfo(purchase, uiEvent, errorMsg, stackTrace);
        }

        /// <summary>
        /// The product "gold" with the event "buy" and the message "failed" gives "productId: gold
        /// uiEvent: buy msg: failed".
        /// </summary>
        private static string Describe(PurchaseHandle purchase, string uiEvent, string errorMsg) =>
            $"productId: {purchase.fullProductId} uiEvent: {uiEvent} msg: {errorMsg}";
    }
}
