/// <summary>The older analytics as a service, with what it tells of accounts and of the device.</summary>
public static partial class LorvaneAnalyticsV2
{
    /// <summary>
    /// The member names are data: LoginService sends them in lower case as value_varchar4, so
    /// renaming one changes what is reported. NO_STATUS is the exception and goes out as null.
    /// </summary>
    public enum LoginServiceStatus
    {
        NO_STATUS = 0,
        NOT_SUPPORTED = 1,
    }

    public interface ILoginService
    {
        void LoginButtonClicked(string loginProviderName, LoginServiceStatus status);

        void LogoutButtonClicked(string loginProviderName, LoginServiceStatus status);

        void AccountsClicked();
    }

    public interface ISystemEvents
    {
        void ReportDeviceIDs();
    }

    /// <summary>
    /// An instance face for the static class, so that callers can depend on
    /// ILorvaneAnalyticsV2Service. The saved totals stay static, so all instances share them.
    /// </summary>
    public sealed class Service : ILorvaneAnalyticsV2Service, IDisposable
    {
        private readonly IAnalyticHelperService analyticHelper;

        public Service(IPlatformInfo platformInfo, IAnalyticHelperService analyticHelper, bool registerLogHandler = true)
        {
            this.analyticHelper = analyticHelper;
            // Hands out `this` before construction is over. That works because SystemEvents only
            // keeps the reference and sends nothing until ReportDeviceIDs is called.
            SystemEvents = new SystemEvents(this, new SystemEvents.DefaultDataProvider(platformInfo));
            // Pairs with UnregisterLogAnalytics in Dispose, so whoever creates a registering
            // service has to dispose of it to end the registration.
            if (registerLogHandler)
                RegisterLogAnalytics();
        }

        public ISystemEvents SystemEvents { get; }

        /// <summary>
        /// Reads through to the static property on each call, because ForgetTotals and
        /// StaticCleanup replace the object. A reference kept by a caller would go stale after
        /// either.
        /// </summary>
        public LorvaneAnalyticsHelper.SavedData savedData => LorvaneAnalyticsV2.savedData;

        public IAnalyticHelperService Helpers => analyticHelper;

        public void Dispose() => UnregisterLogAnalytics();

        public void SendFtueEvent(FTUEEventParams eventParams) => analyticHelper.FTUEAnalyticHelper.SendEventForParams(eventParams);

        public void SendEngineEvent(string ui_name) => LorvaneAnalyticsV2.SendEngineEvent(ui_name);

        /// <summary>
        /// Forwards by position, and nearly all parameters are strings, so two swapped arguments
        /// would still compile and put values into the wrong columns. Keep both lists in the same
        /// order.
        /// </summary>
        public void SendUIEvent(string action, string? value_varchar2, string? value_varchar3, string? value_varchar4, string? value_varchar5,
            int value_int, int value_int2, string? attr36, string? attr37, string? attr38, string? attr39, string? attr40, string? attr41,
            string? attr42, string? attr43, string? attr44, string? attr45, string? attr46, string? attr56, string? attr57, string? attr59,
            string? location, string? value_varchar6) =>
            UIAnalyticHelper.SendLegacyUIEvent(action, value_varchar2, value_varchar3, value_varchar4, value_varchar5, value_int, value_int2, attr36,
                attr37, attr38, attr39, attr40, attr41, attr42, attr43, attr44, attr45, attr46, attr56, attr57, attr59, location, value_varchar6);

        /// <summary>
        /// Passes by position up to attr44 and then by name, since attr45, attr46, attr56, attr57
        /// and attr59 are skipped and keep the defaults of SendLegacyUIEvent. The `!` checks
        /// nothing at run time, so the action has to be set when the event is built.
        /// </summary>
        public void SendUIEvent(UIEvent uiEvent) =>
            UIAnalyticHelper.SendLegacyUIEvent(uiEvent.action!, uiEvent.value_varchar2, uiEvent.value_varchar3, uiEvent.value_varchar4,
                uiEvent.value_varchar5, uiEvent.value_int, uiEvent.value_int2, uiEvent.attr36, uiEvent.attr37, uiEvent.attr38, uiEvent.attr39,
                uiEvent.attr40, uiEvent.attr41, uiEvent.attr42, uiEvent.attr43, uiEvent.attr44, location: uiEvent.location,
                value_varchar6: uiEvent.value_varchar6);

        public void SendBenefitUIEventAnalytics(BenefitAnalyticParams eventParams) => BenefitAnalyticHelper.SendBenefitUIEvents(eventParams);

        public void SendLevelEvent(LevelEventParams eventParams) => analyticHelper.LevelAnalyticHelper.SendEventForParams(eventParams);

        public int GetNextAccountEventNum() => GetAccountEventNum(true);

        public int GetNextDeviceEventNum() => GetDeviceEventNum(true);
    }

    /// <summary>
    /// Reports clicks around the player's accounts as "player_profile" UI events. Every public
    /// method runs inside Guard, so a failing report is logged and does not disturb the login
    /// itself.
    /// </summary>
    public sealed class LoginService(ILorvaneAnalyticsV2Service analyticService, ICustomLogger logger) : ILoginService
    {
        public void AccountsClicked() => Guard(() => Send("accounts_click", null, LoginServiceStatus.NO_STATUS));

        /// <summary>
        /// Both events share one Guard: if sending the click throws, the FTUE event is skipped too.
        /// Without a live Lorvane instance the comparison with true fails and only the click is
        /// sent.
        /// </summary>
        public void LoginButtonClicked(string loginProviderName, LoginServiceStatus status) => Guard(() =>
        {
            Send("login_click", loginProviderName, status);
            if (Lorvane.Inst.OrNull()?.IsFirstLoginPromptEnabled == true)
                FTUEAnalyticHelper.SendEventForParams(new LoginPromptLoginFTUEEventParams(loginProviderName));
        });

        public void LogoutButtonClicked(string loginProviderName, LoginServiceStatus status) =>
            Guard(() => Send("logout_click", loginProviderName, status));

        /// <summary>
        /// For example, provider "Email" with NOT_SUPPORTED gives value_varchar3 "email" and
        /// value_varchar4 "not_supported". A null provider stays null. The invariant lower-casing
        /// keeps the values the same under every device language.
        /// </summary>
        private void Send(string click, string? provider, LoginServiceStatus status) =>
            analyticService.SendUIEvent(new UIEventBuilder().action("player_profile").value_varchar2(click)
                .value_varchar3(provider?.ToLowerInvariant())
                .value_varchar4(status == LoginServiceStatus.NO_STATUS ? null : status.ToString().ToLowerInvariant()).Build());

        private void Guard(Action report)
        {
            try
            {
                report();
            }
            catch (Exception exception)
            {
                logger.LogException(exception);
            }
        }
    }

    public sealed class SystemEvents(ILorvaneAnalyticsV2Service analyticService, SystemEvents.IDataProvider dataProvider) : ISystemEvents
    {
        public interface IDataProvider
        {
            string AdverstingIdentifier { get; }

            string IDFVOrAndroidId { get; }
        }

        /// <summary>
        /// The identifiers are read from the provider at the time of the call, not when the service
        /// is built, so a value that the platform learns later is still picked up.
        /// </summary>
        public void ReportDeviceIDs() => analyticService.SendUIEvent(new UIEventBuilder().action("device_id_install")
            .value_varchar2(dataProvider.IDFVOrAndroidId).value_varchar3(dataProvider.AdverstingIdentifier).Build());

        public sealed class DefaultDataProvider(IPlatformInfo platformInfo) : IDataProvider
        {
            public string AdverstingIdentifier => platformInfo.AdvertisingIdentifier;

            public string IDFVOrAndroidId => platformInfo.IDFVOrAndroidId;
        }
    }
}
