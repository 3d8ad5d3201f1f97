/// <summary>The cards of the longest streak, from the deal on. Its results take the counter away.</summary>
public sealed class DadideZevuzCounter : TablePart
{
    public override void Deal()
    {
        if (GameType == LorvaneActiveGameInfo.LorvaneGameType.DadideZevuz)
            Services.Of<IInGameProgressCounterManager>().ShowDadideZevuzScoreCounterHud();
    }
}
