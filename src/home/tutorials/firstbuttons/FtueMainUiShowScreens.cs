/// <summary>Opens what the buttons of the bar for new players lead to.</summary>
public partial class FtueMainUiShowScreens : Component
{
    [OptionalReference]
    public GameObject? clubsBadge;

    [OptionalReference]
    public Label? clubsBadgeText;

    [NotStored]
    public IFtueMainUiController? Controller;

    private ClubsManager? _Clubs;

    protected override void OnFirstStep()
    {
        Controller = Locator.Inst.GetService<IFtueMainUiController>();
        if (Controller == null)
            return;
        Wire(Controller, true);
        _Clubs = new ClubsManager(clubsBadge, clubsBadgeText);
    }

    protected override void OnDestroyed()
    {
        if (Controller != null)
            Wire(Controller, false);
        _Clubs?.Dispose();
    }

    private static void DisplayFree() => FreeCoinsHUDController.Inst.OrNull()?.OnClickFreeCoinsButton();

    /// <summary>Quests live in the event hub.</summary>
    private static void DisplayQuests() => Services.Of<IEventHubMainViewSpawner>().SpawnMainView(null);

    private static void DisplayLeaderboards()
    {
        UIAnalyticHelper.SendLegacyUIEvent("leaderboard", "hud_clicked");
        var league = LeaderboardV2SyncData.Inst;
        if (league.PendingResolve || league.shouldSaveRewards.Data)
            LeaderboardV2Manager.TryResolveOrCopyRewards();
        else if (league.shouldGiveReward.Data && LeaderboardV2Manager.GiveRewards())
            return;
        LeaderboardV2UIController.LoadAndCall(static screen => screen.OrNull()?.Show(), false, true);
    }

    private void Wire(IFtueMainUiController controller, bool wireup)
    {
        controller.WireupDisplayFree(DisplayFree, wireup);
        controller.WireupDisplayClubs(DisplayClubs, wireup);
        controller.WireupDisplayLeaderboards(DisplayLeaderboards, wireup);
        controller.WireupDisplayQuests(DisplayQuests, wireup);
    }

    private void DisplayClubs() => _Clubs?.OnClicked();
}
