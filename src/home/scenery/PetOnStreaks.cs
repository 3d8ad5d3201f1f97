/// <summary>The guide's pet hops in its corner when a streak gets long.</summary>
public sealed class PetOnStreaks : Component
{
    private const int LongStreak = 10;

    private Lorvane? game;

    protected override void OnFirstStep()
    {
        game = Lorvane.Inst;
        game?.onStreakCountChange += Look;
    }

    protected override void OnDestroyed() => game?.onStreakCountChange -= Look;

    /// <summary>Some cards count twice.</summary>
    private void Look(Card? card, int change)
    {
        if (game is { currentCardStreak: var streak } && streak / LongStreak > (streak - change) / LongStreak && LorvaneZuvLevelSettings.Inst.Exists())
            LorvaneZuvAnimController.Inst.OrNull()?.playZuvJump();
    }
}
