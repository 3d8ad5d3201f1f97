using System.Collections;

/// <summary>Checks once a run whether the player is eligible for a trial of the live configuration, and reports it.</summary>
public sealed class LiveOpsFixes : Component
{
    private const string Checked = "ltc_v2_checked";

    public static bool LtcV2 = true;

    protected override void OnFirstStep()
    {
        if (LtcV2)
            UpdateMgr.Inst.StartSequence(Check());
    }

    private static IEnumerator Check()
    {
        if (!ReflectionUtil.Globals.TryAdd(Checked, 1))
            yield break;
        yield return 10f;
        Send("status", "start checking");
        while (Locator.Inst.GetService<ZOZNetworkUtil>() is not { IsSynced: true })
            yield return 1f;
        ReflectionUtil.Globals.TryAdd("ltc_v2_value", null);
        var eligible = FlagInventory.Inst.GetString("ltc_v2_eligible", "not_assigned");
        Send("status", "check complete");
        Send("result", eligible);
    }

    private static void Send(string what, string detail) => UIAnalyticHelper.SendLegacyUIEvent("ltc_v2_test", what, detail);
}
