using static LorvaneActiveGameInfo;

public static class BetUpMultipliers
{
    /// <summary>How many entries a game of the kind is played for; 1 where bets cannot be raised.</summary>
    public static int MultiplierOf(this IBetUpService service, LorvaneGameType gameType) =>
        service.GetBetUpByGameType(gameType)?.GetCurMultiplier() ?? 1;

    public static int MultiplierOfCurrentGame(this IBetUpService service) =>
        service.MultiplierOf(LorvaneActiveGameInfo.Inst.OrNull()?.ActiveGameType ?? LorvaneGameType.Normal);
}
