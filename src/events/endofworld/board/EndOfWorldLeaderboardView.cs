/// <summary>The board of a season: who has come how far on the way behind the last island.</summary>
[CanUnloadPrefabInstance]
public class EndOfWorldLeaderboardView : PlacesScreen
{
    public Image? GoalImage;
    public Label? TitleSubTypeText;
    public Label? GoalDescText;

    private static IEndOfWorldLeaderboardManager Manager => Services.Of<IEndOfWorldLeaderboardManager>();

    public static EndOfWorldLeaderboardView? Inst => Sole<EndOfWorldLeaderboardView>.Inst;

    public static void Open(GenericLeaderboardEvent board) => Sole<EndOfWorldLeaderboardView>.Use(screen =>
    {
        screen?.Init(board);
        screen?.Show();
    });

    private void Init(GenericLeaderboardEvent board)
    {
        ClearPlaces();
        var (config, goal) = (Manager.GetEndOfWorldLeaderboardConfig(), Manager.GetGenericLeaderboardData()?.GoalConfig);
        Dress(config?.LeaderboardBackgroundUrl, config?.LeaderboardForegroundUrl, config?.FrameBackgroundHexColor);
        TitleSubTypeText?.Text = Text.Inst.TranslateIfContains(config?.SubTypeTextKey ?? "");
        GoalDescText?.Text = Text.Inst.TranslateIfContains(goal?.descKey ?? "???");
        GenericLeaderboardVisualsDB.Inst?.GetEndOfWorldVisualConfig(board.ProgressType)?.ShowOn(GoalImage);
        AskForPlaces(board);
    }

    private void AskForPlaces(GenericLeaderboardEvent board) => Services.Of<IGetGenericLeaderboardPlayerRankings>().GetRankings(board, rankings =>
    {
        if (!this.Exists())
            return;
        if (rankings != null)
            Show(board, rankings);
        else
            AskAgainWhileShown(() => AskForPlaces(board));
    });

    protected override string GetTimeText() => Manager.GetEndDate() is { } end ? TimeUntil(end) : "";

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<EndOfWorldLeaderboardView>.Claim(this))
            Begin();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Sole<EndOfWorldLeaderboardView>.Leave(this))
            Services.Of<IEventHubMessenger>().SendAboutToChangeHubVisibilityMessage(true);
    }

    /// <summary>Who has no points yet has no place.</summary>
    private void Show(GenericLeaderboardEvent board, List<GenericLeaderboardPlayerModel> rankings)
    {
        TurnOffLoadingGraphic();
        var (data, player, place) = (Manager.GetGenericLeaderboardData(), PlayerData.GetPlayerData().userId, 1);
        foreach (var one in rankings.Where(static one => one.score > 0))
            AddPlace(new LeaderboardV2ListItemData
            {
                userId = one.tuid, fbId = one.fbId, picId = one.picId, playerName = one.displayName, score = one.score, rank = place++,
                reward = data?.FindRewardId(one.rank, one.leagueNum) is { Length: > 0 } id ? Services.Of<IRewardCfgDB>().GetSingleReward(id) : null,
                profileSource = PlayerProfileSource.EndOfWorldLeaderboard,
            }, one.tuid == player);
        ShowPlaces(board.EventId);
    }
}
