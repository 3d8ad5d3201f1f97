using System.Collections;

/// <summary>Has a tall screen show an enlarged picture of fewer lines, and fits the backdrop to it once that is there.</summary>
public sealed class ScreenSizeFixation : Component
{
    private const int MostLines = 1080;
    private const float CheckInterval = 0.1f;
    private const int MostChecks = 100;

    [NotStored]
    public int ScreenHeightMax;

    [NotStored]
    public int ScreenWidthMax;

    [NotStored]
    public float CurrentDPI;

    [NotStored]
    public float ScreenRatio;

    protected override void OnFirstStep()
    {
        ScreenRatio = (float)DeviceInfo.ScreenWidth / DeviceInfo.ScreenHeight;
        if (DeviceInfo.ScreenHeight <= MostLines)
            return;
        ScreenHeightMax = MostLines;
        ScreenWidthMax = (int)MathF.Round(ScreenRatio * MostLines);
        UpdateMgr.Inst.StartSequence(Shrink());
        CurrentDPI = DeviceInfo.DPI;
    }

    private static IEnumerator Shrink()
    {
        yield return new WaitForEndOfFrame();
        Screen.LimitLines(MostLines);
        yield return new WaitForEndOfFrame();
        for (var check = 0; check < MostChecks && !RescaleWorldFX.Inst.Exists(); check++)
            yield return CheckInterval;
        RescaleWorldFX.Inst.OrNull()?.Apply();
    }
}

/// <summary>Keeps a phone's status bar low while the game is in front. A window has none.</summary>
public sealed class StatusBarDimmer : Component;
