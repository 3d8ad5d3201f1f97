public sealed partial class ViewManager
{
    [ViewRow(26)]
    private void CreateAndRegisterEndOfWorldScoreboardView(EndOfWorldScoreboardView view) =>
        Bind<EndOfWorldScoreboardController, IEndOfWorldScoreboardView>(view);

    [ViewRow(31)]
    private void CreateAndRegisterEndOfWorldLeaderboardCardView(EndOfWorldLeaderboardCardView view) =>
        Bind<EndOfWorldLeaderboardCardController, IEndOfWorldLeaderboardCardView>(view);

    [ViewRow(32)]
    private void CreateAndRegisterEndOfWorldLeaderboardTeaserCardView(EndOfWorldLeaderboardTeaserCardView view) =>
        Bind<EndOfWorldLeaderboardTeaserCardController, IEndOfWorldLeaderboardTeaserCardView>(view);
}
