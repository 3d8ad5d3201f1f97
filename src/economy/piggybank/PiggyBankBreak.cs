/// <summary>The breaking of a bank, remembered until the player has seen it: the coins are his before the first blow of the hammer.</summary>
public sealed record PiggyBankBreak(int Coins, string Look, string ExtraRewardId)
{
    private const char Between = '|';

    private static string Key => $"{PlayerData.GetPlayerData()?.userId}PiggyBankBreak";

    /// <summary>The one that nobody has seen to its end.</summary>
    public static PiggyBankBreak? Unseen => Preferences.GetString(Key)!.Split(Between) is [var coins, var look, var extra] && int.TryParse(coins, out var value)
        ? new PiggyBankBreak(value, look, extra) : null;

    public static void MarkSeen() => Preferences.Delete(Key);

    public void Show()
    {
        Preferences.SetString(Key, $"{Coins}{Between}{Look}{Between}{ExtraRewardId}");
        Services.Of<IPiggyBankViewSpawner>().SpawnBreakSequence(
            Coins, ExtraRewardId == "" ? null : RewardCfgDB.Inst.GetRewards(ExtraRewardId).FirstOrDefault(), Look);
    }
}
