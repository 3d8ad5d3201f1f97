/// <summary>What a player gets back after a crash.</summary>
public partial class CrashRecovery
{
    private static IClubCompetitionUIManager Competition => Services.Of<IClubCompetitionUIManager>();

    /// <summary>
    /// The game type is stored as text, so it is compared with the name of the enum member.
    /// </summary>
    public static bool ShouldTryCreditClubCompetitionPlay(ExitStatus exitStatus, string gameType) =>
        gameType == nameof(LorvaneActiveGameInfo.LorvaneGameType.ClubCompetition) && exitStatus == ExitStatus.CRASH_DURING_GAME;

    /// <summary>The club's competition counts each play, so one that broke off is given back.</summary>
    public static void PerformCrashRecovery(ExitStatus exitStatus, string gameType)
    {
        // Without saved state, as when the feature is off, there is nowhere to keep the debt.
        if (saveData == null)
            return;
        // Adds to a debt from an earlier run and does not replace it: if that credit got no
        // answer, a normal exit afterwards still leads to another try.
        saveData.owesClubCompetitionPlay |= ShouldTryCreditClubCompetitionPlay(exitStatus, gameType);
        if (saveData.owesClubCompetitionPlay)
            ClubCompetitionDataService.AfterInitialDataLoad().Then(static () =>
            {
                // Read after the data has loaded and before the request, so that OnCreditPlay can
                // tell whether the number rose.
                var plays = Competition.PlaysAvailable();
                Services.Of<IClubCompetitionDataService>().PostCreditPlay((success, response) => OnCreditPlay(success, response, plays));
            });
    }

    public static bool AnyItemsToBeRecovered() => false;

    public static List<IRewardItem> RecoverLostItems() => [];

    /// <summary>
    /// The heading comes first, then one line for each item.
    /// </summary>
    public static void ShowDialogForRecoveredItems(List<IRewardItem> items) => Tell(string.Join("\n",
        [Text.Inst.TranslateWithFallback("recovered_after_crash", "Sorry your last game was interrupted. Here are your items back:"),
            .. items.Select(static item => item.DisplayText(false, true))]));

    private static void OnCreditPlay(bool success, string response, int playsBefore)
    {
        // A refusal is an answer from the server and settles the debt like a success. Other
        // failures leave it set, so the next start tries again.
        var isRefused = response.StartsWith(SocialNetworkServiceBase.SERVER_SIDE_ERROR, StringComparison.Ordinal);
        // The local data may have been removed while the request was under way.
        if (saveData != null && (success || isRefused))
        {
            saveData.owesClubCompetitionPlay = false;
            Save();
        }
        if (!success)
        {
            HOKU.Error("CrashRecovery.TryCreditClubCompetitionPlay response failure", HOKU.Topic.STARTUP, response);
            return;
        }
        // The game by which one comes in uses up no play.
        if (Competition.PlaysAvailable() <= playsBefore)
            return;
        UIAnalyticHelper.SendLegacyUIEvent(ANALYTIC_ACTION, "recover_items", "cc_play", value_int: 1);
        Tell($"{Text.Inst.TranslateIfContains("crash_recovery_gameplay_interruption")}\n\n{Text.Inst.TranslateIfContains("crash_recovery_credit_play")}");
    }

    private static void Tell(string message) => Services.Of<IGenericDialogManager>().Alert("whoops", message);
}
