/// <summary>What a player gets back after a crash.</summary>
public partial class CrashRecovery
{
    private static readonly Action<bool, object?> OnCreditPlay = (success, response) =>
    {
        var isRefused = response is string reason && reason.StartsWith(SocialNetworkServiceBase.SERVER_SIDE_ERROR, StringComparison.Ordinal);
        if (saveData != null && (success || isRefused))
        {
            saveData.owesClubCompetitionPlay = false;
            Save();
        }
        if (!success)
        {
            HOKU.Error("CrashRecovery.TryCreditClubCompetitionPlay response failure", HOKU.Topic.STARTUP, response?.ToString());
            return;
        }
        UIAnalyticHelper.SendLegacyUIEvent(ANALYTIC_ACTION, "recover_items", "cc_play", value_int: 1);
        Tell($"{Text.Inst.TranslateIfContains("crash_recovery_gameplay_interruption")}\n\n{Text.Inst.TranslateIfContains("crash_recovery_credit_play")}");
    };

    public static bool ShouldTryCreditClubCompetitionPlay(ExitStatus exitStatus, string gameType) =>
        gameType == nameof(LorvaneActiveGameInfo.LorvaneGameType.ClubCompetition) && exitStatus == ExitStatus.CRASH_DURING_GAME;

    /// <summary>The club's competition counts each play, so one that broke off is given back.</summary>
    public static void PerformCrashRecovery(ExitStatus exitStatus, string gameType)
    {
        if (saveData == null)
            return;
        saveData.owesClubCompetitionPlay |= ShouldTryCreditClubCompetitionPlay(exitStatus, gameType);
        if (saveData.owesClubCompetitionPlay)
            ClubCompetitionDataService.AfterInitialDataLoad().Then(static () => Services.Of<IClubCompetitionDataService>().PostCreditPlay(OnCreditPlay));
    }

    public static bool AnyItemsToBeRecovered() => false;

    public static List<IRewardItem> RecoverLostItems() => [];

    public static void ShowDialogForRecoveredItems(List<IRewardItem> items) => Tell(string.Join("\n",
        [Text.Inst.TranslateWithFallback("recovered_after_crash", "Sorry your last game was interrupted. Here are your items back:"),
            .. items.Select(static item => item.DisplayText(false, true))]));

    private static void Tell(string message) => Services.Of<IGenericDialogManager>().Alert("whoops", message);
}
