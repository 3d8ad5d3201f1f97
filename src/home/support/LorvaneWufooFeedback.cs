using System.Web;

/// <summary>Opens the forms of the web on which players write to the maker, filled in as far as the game knows the answers.</summary>
public static partial class LorvaneWufooFeedback
{
    private const string PREMIER_TARGET_SEGMENT = "hok-premier-total-spend";
    private const string DoNotSell = "Do not sell my personal information (removes access from Lorvane)";
    private const string Country = "United States";

    public static readonly bool autofillName = true;
    public static readonly bool allowBypassFAQ = true;
    public static readonly bool allowCustomUrlSuffix = true;
    public static readonly bool allowDeleteMyAccountURL;
    public static readonly float premierThreshold = 2500;
    public static readonly string defaultSla = "premier1";
    public static readonly string payerSla = "premier2";
    public static readonly string premierSla = "premier3";

    public static string gdprWithdrawURL => DeploymentSettings.Inst.gdprForm;

    public static string ccpaWithdrawURL => DeploymentSettings.Inst.ccpaForm;

    public static string deleteMyAccountURL_Updated => DeploymentSettings.Inst.contactPage;

    /// <summary>The page of frequent questions, which leads on to the form.</summary>
    public static string url => $"{DeploymentSettings.Inst.faqPage}?cs_link={DeploymentSettings.Inst.feedbackForm}";

    private static string PlayerIdentifier
    {
        get
        {
            var player = PlayerData.GetPlayerData();
            var identifier = $"{player.userId}.{GuestUtil.GetGuestUsername()}";
            return string.IsNullOrEmpty(player.facebookId) ? identifier : $"{identifier}.{player.facebookId}";
        }
    }

    private static string ServiceLevel
    {
        get
        {
            if (Services.Of<INetConfigMgr>().GetConfiguration<UserTargetSegments>().IsInSegment(PREMIER_TARGET_SEGMENT))
                return premierSla;
            var dollars = PlayerPurchaseInfo.Inst.TotalPurchasedDollars();
            return dollars <= 0 ? defaultSla : dollars >= premierThreshold ? premierSla : payerSla;
        }
    }

    public static void ShowFeedback(bool bypassFAQ, Dictionary<string, string>? customUrlParams, string sourceId) => ShowFeedback(sourceId, bypassFAQ,
        customUrlParams == null ? null : string.Concat(customUrlParams.Select(static field => $"&{field.Key}={EscapeURLParam(field.Value, 2)}")));

    public static void ShowFeedback(string sourceId, bool bypassFAQ, string? customUrlSuffix = null)
    {
        var link = url + GetPlayerIdentifierForFeedback(sourceId);
        if (autofillName && Services.Of<IFacebookService>() is { IsLoggedIn: true, me: { } profile })
            link += Known("field1", profile.firstName) + Known("field2", profile.lastName) + Known("field3", profile.email);
        if (customUrlSuffix != null && allowCustomUrlSuffix)
            link += EscapeURLParam(customUrlSuffix, 1);
        // Only the game's own part of the link says where the form begins: an answer may hold an address, too.
        if (bypassFAQ && allowBypassFAQ && url.LastIndexOf("http", StringComparison.Ordinal) is > 0 and var form)
            link = Uri.UnescapeDataString(link[form..]);
        UIAnalyticHelper.SendLegacyUIEvent("feedback_or_faq", bypassFAQ ? "feedback" : "faq", url, link.Replace(url, "", StringComparison.Ordinal), attr56: link);
        Open(DeploymentSettings.Inst.feedbackForm, link);

        static string Known(string field, string value) => string.IsNullOrEmpty(value) ? "" : $"%26{field}={EscapeURLParam(value, 3)}";
    }

    public static string GetPlayerIdentifierForFeedback(string sourceId)
    {
        var origin = string.IsNullOrEmpty(PlayerData.GetPlayerData().facebookId) ? "COM" : "FB";
        return $"/def/field8={EscapeURLParam($"{origin}:{LorvaneVexoApp.GetAppVerion()}", 2)}%26field10={EscapeURLParam(PlayerIdentifier, 2)}"
            + $"%26field12={EscapeURLParam(DeviceInfo.PhoneModel, 2)}%26field22={EscapeURLParam($"{Text.Inst.currentLanguage}", 2)}"
            + $"%26field26={EscapeURLParam(ServiceLevel, 2)}%26field52={sourceId}%26field54={EscapeURLParam(Device.OperatingSystemText, 2)}";
    }

    public static void WithdrawGDPRConsent() => Open(gdprWithdrawURL, gdprWithdrawURL + GetPlayerIdentifierForGDPR());

    public static string GetPlayerIdentifierForGDPR() => $"def/field5={EscapeURLParam(PlayerIdentifier, 1)}"
        + $"%26field9={EscapeURLParam(DeviceInfo.PhoneModel, 1)}%26field532={GetEscapedPlatformCategory()}";

    public static void WithdrawCCPAConsent(bool doNotSell) => Open(ccpaWithdrawURL, ccpaWithdrawURL + GetPlayerIdentifierForCCPA(doNotSell));

    public static string GetPlayerIdentifierForCCPA(bool doNotSell) => $"def/field5={EscapeURLParam(PlayerIdentifier, 1)}"
        + $"%26field6={EscapeURLParam(Services.Of<IVexoAppInfo>().ProductName, 1)}%26field7={EscapeURLParam(DeploymentSettings.Inst.companyName, 1)}"
        + $"%26field9={EscapeURLParam(DeviceInfo.PhoneModel, 1)}%26field137={EscapeURLParam(Country, 1)}%26field451={GetEscapedPlatformCategory()}"
        + (doNotSell ? $"%26field447={EscapeURLParam(DoNotSell, 1)}" : "");

    public static void DeleteMyAccount()
    {
        try
        {
            Locator.Inst.GetRequiredService<ILorvaneWufooDataService>()
                .GetDeleteMyAccountID(static _ => Open(deleteMyAccountURL_Updated, deleteMyAccountURL_Updated));
        }
        catch (Exception exception)
        {
            HOKU.Error("DeleteMyAccount", HOKU.Topic.MISC, exception);
        }
    }

    public static bool DeleteMyAccountEnabled() => allowDeleteMyAccountURL;

    public static string GetEscapedPlatformCategory() => EscapeURLParam(DeviceInfo.PlatformId, 1);

    /// <summary>The pages on the way each take one escaping off. A form's own "=" stands after the first.</summary>
    public static string EscapeURLParam(string str, int numEncodings)
    {
        for (var i = 0; i < numEncodings; i++)
        {
            str = HttpUtility.UrlEncode(str).Replace("+", "%20", StringComparison.Ordinal);
            if (i == 0)
                str = str.Replace("%3d", "=", StringComparison.Ordinal);
        }
        return str;
    }

    private static void Open(string page, string link) => OpenHyperlinks.Open(page.Length == 0 ? OpenHyperlinks.SupportPage : link);
}
