/// <summary>A level behind the last island is played where it lies.</summary>
public sealed class EndOfWorldGame : GameKind
{
    protected override bool IsOver => Map.IsCurrentSeasonEnded();

    private static IEndOfWorldManager Map => Services.Of<IEndOfWorldManager>();

    public override bool ShowScenery()
    {
        Map.ShowMainView(EndOfWorldMainViewShowState.GamePlayDeco, null, EndOfWorldShowViewSource.NotDefined);
        return true;
    }

    public override void ReportLevelStarted() => Map.ReportLevelStarted();
}
