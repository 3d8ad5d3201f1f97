using System.Collections;

/// <summary>Looks for partner apps on the device, one in each frame; the start-up goes on meanwhile.</summary>
public sealed class InstallationDetectAppStartupStep(IUpdateMgrService updateMgr) : InstantStep
{
    protected override void Run() => updateMgr.StartSequence(DoDetectApps(), SequenceType.RealTime);

    private static IEnumerator DoDetectApps()
    {
        while (!InstallationDetectDb.Inst.Exists())
            yield return null;
        foreach (var app in InstallationDetectDb.Inst.appInfos)
        {
            app.DetectInstall();
            yield return null;
        }
    }
}
