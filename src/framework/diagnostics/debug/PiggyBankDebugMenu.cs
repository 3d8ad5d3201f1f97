#if DEBUG
using System.Globalization;

/// <summary>Shows the state of the piggy bank, fills it and lets it expire.</summary>
public sealed class PiggyBankDebugMenu : AbstractChildDebugMenu
{
    private const int SecondsADay = 86400;

    private PiggyBankConfig? config;
    private string changedExpirationTimeInSeconds = "";
    private string extraRewardsfillThresholdHitPercent = "";
    private string _pointsToAdd = "";

    private static PiggyBankSyncNamespace Bank => PiggyBankSyncNamespace.Inst;

    public override void DrawGUI()
    {
        if (DebugGui.Button("Reset All Piggy Bank Data"))
            Bank.Debug_ResetAll();
        if (DebugGui.Button("Reset FTUE"))
            Bank.Debug_Ftue();
        if (Bank.HasAnActivePiggyBank())
            DrawActiveBank();
        else
            DebugGui.Label("  No Current Active Piggy Bank For The Player ");
        if (DebugGui.Button(" Show Break Sequence "))
            Locator.Inst.GetRequiredService<IPiggyBankViewSpawner>().SpawnBreakSequence(
                Bank.CurrentValue, null, Locator.Inst.GetRequiredService<IPiggyBankFeatureConfig>().GetAnimState());
    }

    private void DrawActiveBank()
    {
        DebugGui.Label($" Active Piggy Bank Id => {Bank.CurrentActivePiggyBankId}");
        DebugGui.Label($" Pending Purchase Id => {Bank.GetPendingPiggyBankPurchase()}");
        if (!string.IsNullOrEmpty(Bank.PiggyBankActivationTime))
            DebugGui.Label($" Activation Start Time (UTC) => {Bank.PiggyBankActivationTime}");
        DebugGui.Label($" Current Progress => {Bank.CurrentValue}");
        _pointsToAdd = DebugGui.TextField(_pointsToAdd);
        if (DebugGui.Button("Add Value") && TryRead(_pointsToAdd, out var points))
            Bank.ApplyCurrentValueDelta(points);
        if (PiggyBankFeatureConfig.Inst?.GetPiggyBankFillDataForId(Bank.CurrentActivePiggyBankId) is { } fill)
        {
            DebugGui.Label($" Max Progress => {fill.maxValueToFill}");
            DebugGui.Label($" Progress % => {(float)Bank.CurrentValue / fill.maxValueToFill * 100}");
        }
        if (string.IsNullOrEmpty(Bank.GetCurrentExpirationTime))
            DrawThresholds();
        else
            DrawExpiration();
    }

    private void DrawThresholds()
    {
        config = PiggyBankFeatureConfig.Inst?.GetPiggyBankConfigForId(Bank.CurrentActivePiggyBankId);
        if (config == null)
            return;
        DebugGui.Label($" Fill Threshold % => {config.FillThresholdPercent}");
        DebugGui.Box(" Enter Fill Threshold % ");
        if (!string.IsNullOrEmpty(config.extraRewardsId))
        {
            DebugGui.Label($" ExtraRewards Fill Threshold % => {config.extraRewardsFillPercent}");
            DebugGui.Box(" Enter ExtraRewards Fill Threshold % ");
            extraRewardsfillThresholdHitPercent = DebugGui.TextField(extraRewardsfillThresholdHitPercent);
            if (extraRewardsfillThresholdHitPercent != "" && DebugGui.Button(" Change ExtraRewards Fill Threshold % ")
                && TryRead(extraRewardsfillThresholdHitPercent, out var percent))
                config.extraRewardsFillPercent = percent;
        }
        DebugGui.Label($" Total Seconds To Hit Fill Threshold % => {config.DaysToHitFillThreshold * SecondsADay}");
        DebugGui.Label($" Total Seconds Passed From Activation => {(long)Bank.TotalSecondsSinceActivation}");
        DebugGui.Box(" Enter Total Seconds To Hit Fill Threshold % ");
    }

    private void DrawExpiration()
    {
        DebugGui.Label($" Expiration Time (UTC) => {Bank.GetCurrentExpirationTime}");
        DebugGui.Box(" Enter Expiration Time To Change (In Seconds) ");
        changedExpirationTimeInSeconds = DebugGui.TextField(changedExpirationTimeInSeconds);
        if (changedExpirationTimeInSeconds != "" && DebugGui.Button(" Change Expiration Time ")
            && TryRead(changedExpirationTimeInSeconds, out var seconds))
            Bank.Debug_ChangePiggyBankExpiration(seconds);
    }

    private static bool TryRead(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);
}
#endif
