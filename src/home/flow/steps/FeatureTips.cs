using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>
/// Explains what is new on the map, one thing each time the player comes to it. Which tutorials there are, and from which level, is
/// configuration; one whose button isn't there waits for it.
/// </summary>
public class FeatureTips(IFtueDataMgr tutorials)
{
    public virtual bool ShouldDoStep() => Next() != null;

    public virtual IEnumerator DoStep()
    {
        if (Next() is not { } tutorial)
            yield break;
        var isOver = false;
        tutorial.finishedCallback += () => isOver = true;
        FtueDialogUIView? dialog = null;
        FtueDialogUIView.LoadAndCall(view =>
        {
            isOver = !view.Exists();
            dialog = view.OrNull();
            dialog?.Show(tutorial);
        }, true, true);
        while (!isOver && (dialog == null || dialog.Exists()))
            yield return null;
        // Until it has gone it takes the touches that are meant for the map.
        while (dialog.Exists() && !dialog.IsAlreadyExit)
            yield return null;
    }

    private FtueFlow? Next()
    {
        if (LorvaneOnboardingConfig.Inst is not { } config || Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) is not { } level)
            return null;
        foreach (var (name, start) in config.mapTutorialsFromLevel)
            if (level >= start && tutorials.ShouldShow(name) && tutorials.ConsructFtueFlowByFtueName(name) is { } tutorial && IsThere(tutorial))
                return tutorial;
        return null;
    }

    private static bool IsThere(FtueFlow tutorial) => tutorial.initialState!.highlightGOName is var name
        && (name.Length == 0 || Highlighter.Inst.OrNull()?.GetHighlightingGameObjectFromHighlightName(name) != null);
}
