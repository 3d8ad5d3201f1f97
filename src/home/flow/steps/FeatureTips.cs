using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>
/// Explains what is new on the map, one thing each time the player comes to it. Which tutorials there are, and from which level, is
/// configuration; one whose button isn't there waits for it.
/// </summary>
public class FeatureTips(IFtueDataMgr tutorials)
{
    /// <summary>After a level the map's buttons come back a little later than the map.</summary>
    private const float ButtonPatience = 1;

    private const int Tries = 3;

    public virtual bool ShouldDoStep() => Due().Any();

    /// <summary>Also who is only passing on his way to the next level hears it then. Another step may take its turn, so there are some tries.</summary>
    public virtual bool HasNewTip() => Due().Any(static name =>
        Lorvane.Inst!.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) - LorvaneOnboardingConfig.Inst!.mapTutorialsFromLevel[name] < Tries);

    public virtual IEnumerator DoStep(FlowConfig config)
    {
        for (var end = Clock.Time + ButtonPatience; config.IsCovered() || Next() == null && Clock.Time < end;)
        {
            yield return null;
            if (config.HasLeft())
                yield break;
        }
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

    private IEnumerable<string> Due()
    {
        if (LorvaneOnboardingConfig.Inst is not { } config || Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) is not { } level)
            return [];
        return config.mapTutorialsFromLevel.Where(tutorial => level >= tutorial.Value && tutorials.ShouldShow(tutorial.Key)).Select(static tutorial => tutorial.Key);
    }

    private FtueFlow? Next() => Due().Select(tutorials.ConsructFtueFlowByFtueName).FirstOrDefault(static tutorial => tutorial != null && IsThere(tutorial));

    private static bool IsThere(FtueFlow tutorial) => tutorial.initialState!.highlightGOName is var name
        && (name.Length == 0 || Highlighter.Inst.OrNull()?.GetHighlightingGameObjectFromHighlightName(name) != null);
}
