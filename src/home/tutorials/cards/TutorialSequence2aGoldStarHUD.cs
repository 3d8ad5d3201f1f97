using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>The second game: what the three gold stars are for, shown where they hang.</summary>
public sealed class TutorialSequence2aGoldStarHUD(IUpdateMgrService updateMgr, ILorvaneApp lorvaneApp) : ITutorialSequence
{
    private const string Flow = "STREAK_STAR";
    private const float Check = 1;

    private bool isShowing;

    public CoroutineHandle StartTutorialSequence() => updateMgr.StartCoroutine(Teach(LorvaneFtueSequenceController.Inst!));

    private IEnumerator Teach(LorvaneFtueSequenceController guide)
    {
        var stars = Locator.Inst.GetRequiredService<GoldStarHUDController>();
        while (!stars.IsAnimatedIn())
            yield return Check;
        yield return null;
        Report(0);
        yield return new RunAfterCurrentCoroutine(reason =>
        {
            if (reason is UpdateManagerShutdownException)
                return;
            lorvaneApp.SetGamePausedDueToFTUE(false);
            if (!guide.Exists())
                return;
            guide.tutorialState = LorvaneFtueType.Tutorial5Coin;
            guide.savedData.Save();
        });
        lorvaneApp.SetGamePausedDueToFTUE(true);
        ShowFlow();
        while (isShowing)
            yield return null;
        Report(3);
    }

    /// <summary>Where the dialog cannot come, the game simply goes on.</summary>
    private void ShowFlow()
    {
        isShowing = true;
        try
        {
            var flow = Services.Of<IFtueDataMgr>().ConsructFtueFlowByFtueName(Flow) ?? throw new InvalidOperationException($"There is no tutorial {Flow}");
            flow.finishedCallback = () => isShowing = false;
            FtueDialogUIView.LoadAndCall(view =>
            {
                if (view.Exists())
                    view.Show(flow);
                else
                    isShowing = false;
            }, true, true);
        }
        catch (Exception e)
        {
            isShowing = false;
            HOKU.Error("Exception caught on Lorvane.DoTutorialSequence2StreakGoldStarHUD", HOKU.Topic.FTUE, e);
        }
    }

    private static void Report(int step) => FTUEAnalyticHelper.SendEventForParams(new Tutorial2SequenceStepFTUEEventParams(step));
}
