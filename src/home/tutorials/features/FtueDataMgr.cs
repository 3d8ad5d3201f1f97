/// <summary>Makes the features' tutorials ready to run, and keeps for each whether the player has seen it.</summary>
public class FtueDataMgr(IFTUEProgressData fTUEProgressData) : IFtueDataMgr
{
    private const int NOT_SHOWN = 0;
    private const int SHOWN = 1;

    /// <summary>
    /// Lookup ignores case, and of two entries whose names differ only in case, the later one in
    /// the config wins.
    /// </summary>
    private readonly Dictionary<string, FtueCfgDB.FtueCfg> cachedFtues = new(StringComparer.OrdinalIgnoreCase);
    private bool ftuesCached;

    public FtueFlow? ConsructFtueFlowByFtueName(string name)
    {
        if (Find(name) is not { } ftue)
            return null;
        // With three states, the first is linked to the second and the second to the third. The
        // last is left alone, and its null link is what ends the dialog. The links are written
        // into the config's own states, so building the flow again just repeats them.
        for (var i = 1; i < ftue.states.Length; i++)
            ftue.states[i - 1].nextFtueState = ftue.states[i];
        // The callback records the name as the config spells it, which can differ in case from the
        // name that was asked for.
        return new FtueFlow
        {
            actor = ftue.actor,
            name = ftue.name,
            analytic_action = ftue.analytic_action,
            initialState = ftue.states[0],
            finishedCallback = () => FinishFtue(ftue.name),
        };
    }

    public bool ShouldShow(string name)
    {
        try
        {
            // Has to come before the flag is read, or a player who finished the old dialog would
            // be shown the tutorial again.
            TakeOverOldProgress(name);
            return fTUEProgressData.GetValue(name, NOT_SHOWN) == NOT_SHOWN;
        }
        catch (Exception e)
        {
            HOKU.Error("ShouldShow", HOKU.Topic.FTUE, e);
            // If progress can't be read, the tutorial is left out rather than shown.
            return false;
        }
    }

    /// <summary>
    /// Runs as the flow's finishedCallback, so a failed save is logged and doesn't reach the
    /// dialog's OK click.
    /// </summary>
    public void FinishFtue(string name)
    {
        try
        {
            SetFtueShownFlag(name);
        }
        catch (Exception e)
        {
            HOKU.Error("FinishFtue", HOKU.Topic.FTUE, e);
        }
    }

    public void SetFtueShownFlag(string name) => fTUEProgressData.SetValue(name, SHOWN);

    /// <summary>
    /// Reads the flag alone: unlike ShouldShow, it neither takes over old progress nor catches
    /// exceptions.
    /// </summary>
    public bool IsFtueAlreadyShown(string name) => fTUEProgressData.GetValue(name, NOT_SHOWN) == SHOWN;

    /// <summary>
    /// For CLUB_HOUSE, the next ShouldShow sets the flag again if the old category counts as
    /// finished.
    /// </summary>
    public void DEBUG_ResetFtueWithKey(string key) => fTUEProgressData.SetValue(key, NOT_SHOWN);

    private FtueCfgDB.FtueCfg? Find(string name)
    {
        // Marked as cached only once a config was there, so a call that comes too early finds
        // nothing and a later one tries again.
        if (!ftuesCached && FtueCfgDB.Inst is { } config)
        {
            foreach (var ftue in config.ftues)
                cachedFtues[ftue.name] = ftue;
            ftuesCached = true;
        }
        return cachedFtues.GetValueOrDefault(name);
    }

    /// <summary>The tutorial of the club house was once one of the guide's dialogs.</summary>
    private void TakeOverOldProgress(string name)
    {
        if (name == FtueKeys.CLUB_HOUSE && GetOldFTUEFlagValue(name))
            SetFtueShownFlag(name);
    }

    private static bool GetOldFTUEFlagValue(string name)
    {
        try
        {
            // A category that nobody has written counts as finished, but then nobody has seen it either.
            var tutorials = Locator.Inst.GetRequiredService<LorvaneFtueController>();
            return tutorials.GetCategory(name) is { } category && tutorials.IsCategoryFinished(category);
        }
        catch (Exception e)
        {
            HOKU.Error("Exception in GetOldFTUEFlagValue", HOKU.Topic.FTUE, e);
            return false;
        }
    }
}
