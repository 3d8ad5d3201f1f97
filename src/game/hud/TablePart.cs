/// <summary>
/// What a feature adds to the bar below the table, buttons or counters: a component on the bar's template, with a file and fields of its own. The game
/// calls all of them in their order there, and knows none by name.
/// </summary>
public abstract class TablePart : Component
{
    protected static LorvaneActiveGameInfo.LorvaneGameType GameType => Lorvane.Inst!.ActiveGameType;

    /// <summary>The cards are about to be dealt.</summary>
    public virtual void Deal()
    {
    }

    /// <summary>They lie there, and the first move is near.</summary>
    public virtual void Begin()
    {
    }

    /// <summary>The game is over, however it ended.</summary>
    public virtual void End()
    {
    }

    /// <summary>Lets all parts do the same. One that fails stops neither the others nor the game.</summary>
    public static void ForEach(Action<TablePart> action)
    {
        foreach (var part in HudBottomController.Inst.OrNull()?.Parts ?? [])
            try
            {
                action(part);
            }
            catch (Exception exception)
            {
                HOKU.Error($"{part.GetType().Name} fails at the table", HOKU.Topic.HUD, exception);
            }
    }
}
