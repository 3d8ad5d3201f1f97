/// <summary>The breaking of a bank, remembered until the player has seen it: the coins are his before the first blow of the hammer.</summary>
public sealed record PiggyBankBreak(int Coins, string Look, string ExtraRewardId)
{
    private const string Key = "PiggyBankBreak";
    private const char Between = '|';

    private static IOwnPrefsService Notes => Services.Of<IOwnPrefsService>();

    /// <summary>The one that nobody has seen to its end.</summary>
    public static PiggyBankBreak? Unseen => Notes.GetString(Key).Split(Between) is [var coins, var look, var extra] && int.TryParse(coins, out var value)
        ? new PiggyBankBreak(value, look, extra) : null;

    public static void MarkSeen() => Notes.DeleteKey(Key);

    public void Show()
    {
        Notes.SetString(Key, $"{Coins}{Between}{Look}{Between}{ExtraRewardId}");
        Services.Of<IPiggyBankViewSpawner>().SpawnBreakSequence(
            Coins, ExtraRewardId == "" ? null : RewardCfgDB.Inst.GetRewards(ExtraRewardId).FirstOrDefault(), Look);
    }
}
