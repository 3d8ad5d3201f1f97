/*
 * Estimates what a chest gives by drawing its items many times and averaging the sums. Run empties
 * rewardDict and calls Process, which hands each draw to Analyze and then prints the sums divided
 * by sampleCount. RunAll does this for one chest after another in a sequence. The runs share
 * rewardDict, so each must print before the next one clears it.
 */
using System.Collections;
using System.Text;
using CardKind = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

/// <summary>Opens each chest many times and tells what it gives on average. Players get nothing of it.</summary>
public class GiftboxSimulator
{
    private const string Coins = "Coins";
    private const int LeastCoins = 100;

    /// <summary>
    /// Both the number of draws and the divisor in PrintResult, so it must not change between the
    /// two.
    /// </summary>
    public int sampleCount = 10000;

    /// <summary>By kind, in the order of the report.</summary>
    public OrderedDictionary<string, long> rewardDict = [];

    public static GiftboxSimulator Inst => field ??= new();

    public void Run(string giftboxId)
    {
        rewardDict.Clear();
        Process(giftboxId);
    }

    /// <summary>
    /// Doesn't clear rewardDict. Called without Run, it adds to the sums of the chest before.
    /// </summary>
    public void Process(string giftboxId)
    {
        for (var opened = 0; opened < sampleCount; opened++)
            Analyze(GiftBoxRewardData.Inst.OrNull()?.GetGiftboxItemIds(giftboxId) ?? []);
        PrintResult(giftboxId);
    }

    public void RunAll() => UpdateMgr.Inst.StartSequence(DoRunAll());

    public IEnumerator DoRunAll()
    {
        foreach (var box in GiftBoxDBCfg.Inst?.giftboxes ?? [])
        {
            Run(box.giftboxId);
            // Hands back control after each chest, so that the draws for all chests don't run in
            // one go.
            yield return null;
        }
    }

    public void Analyze(List<string> itemIds)
    {
        var coins = 0L;
        foreach (var id in itemIds)
        {
            if (GiftBoxDBCfg.Inst?.GetItemById(id) is not { } item)
                continue;
            var amount = (long)Chance.Range((float)item.amountMin, item.amountMax);
            switch (item.rewardType)
            {
                case CardKind.Coins:
                    // Coins are rounded down to full hundreds, but never below 100: 250 counts as
                    // 200, and 99 as 100.
                    coins += Math.Max(amount / LeastCoins * LeastCoins, LeastCoins);
                    break;
                // Reward types that no case names are left out of the report.
                case CardKind.Wild or CardKind.RedStarBooster or CardKind.Freeplay or CardKind.Giftbox:
                    AddToDict(item.rewardType.ToString(), amount);
                    break;
                case CardKind.LevelBooster:
                    AddToDict(item.powerupType.ToString(), amount);
                    break;
            }
        }
        // Added once per draw, even when it is 0, so the report has a coin line for chests without
        // coins too.
        AddToDict(Coins, coins);
    }

    public void PrintResult(string giftboxId)
    {
        var report = new StringBuilder($"Running {sampleCount} times.\n================Result : {giftboxId}   {sampleCount} ================ \n");
        // The cast keeps the fraction: a sum of 25000 over 10000 draws prints 2.5 and not 2.
        foreach (var (kind, sum) in rewardDict)
            report.Append($"{kind}\t\t\t\t{sum / (float)sampleCount}\n");
        Log.Info(report.Append("========================================================").ToString());
    }

    /// <summary>
    /// A new key starts from 0 and goes to the end, so the report lists kinds in the order in which
    /// they first came up.
    /// </summary>
    public void AddToDict(string key, long amount) => rewardDict[key] = rewardDict.GetValueOrDefault(key) + amount;
}
