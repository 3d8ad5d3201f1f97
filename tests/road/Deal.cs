/*
 * Pairs each thing that can be bought or fetched with the state that makes it possible, the
 * buttons that lead to it and the amount that has to be there afterwards. Lay comes first, then
 * Begin if there is one, then the buttons of Way in their order. Has, read before and after the
 * buttons, gives a difference to hold against Gain. The delegates work on the running program's
 * singletons and on the backend behind NetworkDoor.Handler, so a player must be running when they
 * are called.
 */
using Halcyra.Networking;
using Server;

namespace Tests.Road;

/// <summary>Something that a player pays for, or that is his and has to be fetched.</summary>
/// <param name="Lay">Makes it possible. False if there is none left.</param>
/// <param name="Way">The buttons that lead to it from the map. A missing one doesn't matter.</param>
/// <param name="Gain">By how much its worth grows.</param>
/// <param name="Begin">What leads to the first button.</param>
/// <param name="Worth">What is counted; coins if nothing else is said.</param>
/// <param name="Cost">In cents of play money.</param>
internal sealed record Deal(string Name, Func<RoadPlayer, bool> Lay, string[] Way, Func<long> Gain, Action? Begin = null, Func<long>? Worth = null, Func<int>? Cost = null)
{
    private const string Buy = "StoreSheet/panel/window/content/buy";
    private const string Inbox = "inbox button/panel/button";
    private const string Gift = """{"userId":"mika","userName":"Mika","picId":"","facebookId":"","iapId":"bundle-2-shell","thankId":"1","receiptId":""}""";

    /// <summary>
    /// The first three are paid for and carry a Cost, the other five are only fetched. Building the
    /// array calls none of the delegates, so it can be read before a program runs.
    /// </summary>
    public static readonly Deal[] All =
    [
        new("a pack of coins", static _ => true, [Buy], static () => 4000, static () => ShopV3ConfigDB.Inst.GetShopItemForProduct("coins1")!.Purchase(null), Cost: static () => 99),
        new("a gift for the club", static _ => true, ["bundles/bundle(Clone)/price", Buy], static () => 1, static () => UpdateMgr.Inst.StartSequence(GiftShopUIController.DoOpen()),
            static () => StoreInventory.Inst.GetGiftboxCount("GiftShell"), static () => 199),
        new("a search for an animal", Search, [Keeper.Door, "rescue_now_button", Buy], static () => 1, Worth: static () => HasFound ? 1 : 0,
            Cost: static () => IAPProducts.GetProduct(Animals.GetRescueMission()!.ProductId)!.PriceInCents),
        new("the free chest", FillChest, ["UI_FreeCoinsButton/panel/button", "free coins/panel/window/content/collect"], FreeCoinV2Manager.GetMaxCoinsWithBenefits),
        new("a letter", static _ => Send($"delete from inbox_letter where letter = 'welcome 1'"), [Inbox, "letters-tab", "cs-msg/ok"], static () => 1000),
        new("thanks from the club", static _ => Write("gift_thank"), [Inbox, "rewards-tab", "thanks-msg/ok"], static () => 50),
        new("a gift from the club", static _ => Write("gift"), [Inbox, "rewards-tab", "club-gift-box/ok"], static () => 1, Worth: static () => StoreInventory.Inst.undoItemCount.Data),
        new("a quest's prize", EndQuest, ["event hub button/panel/button", "row(Clone)/button"], static () => Quest.CurrentGoal!.GetGoalData()!.GetRewardData()!.coins),
    ];

    private static IAnimalSanctuaryManager Animals => Services.Of<IAnimalSanctuaryManager>();

    /// <summary>
    /// True in each state but RescueInProgress, so also while no search is going on. The search
    /// shows a gain from 0 to 1 only if the first reading is taken during the rescue.
    /// </summary>
    private static bool HasFound => Animals.GetMissionState() != AnimalSanctuaryManager.MissionState.RescueInProgress;

    private static GoalSlotSyncData Quest => GoalSyncNamespace.Inst.GetSlotData(GoalSlotKeys.DEFAULT)!;

    /// <summary>
    /// Counted anew at each reading. Coins stand in only where Worth is missing; a Worth of 0 stays
    /// 0.
    /// </summary>
    public long Has => Worth?.Invoke() ?? RoadPlayer.Coins;

    private static bool Search(RoadPlayer player)
    {
        // An animal that waits for adoption keeps the state from being ReadyToRescue, so it is
        // taken in first.
        if (Animals.GetMissionState() == AnimalSanctuaryManager.MissionState.ReadyToAdoptAnimal)
            Keeper.Adopt(player, "Bao");
        Keeper.Provide(player);
        if (Animals.GetMissionState() != AnimalSanctuaryManager.MissionState.ReadyToRescue)
            return false;
        Keeper.Search(player);
        return true;
    }

    private static bool FillChest(RoadPlayer player)
    {
        // The deal expects the chest's greatest amount, so the last collection is put four hours
        // back: at 12:00 it becomes 08:00.
        FreeCoinTimerSyncData.Inst.lastCollectTime.Data = CurrentTime.Now().AddHours(-4).Ticks;
        FreeCoinTimerSyncData.Inst.Flush();
        return true;
    }

    private static bool EndQuest(RoadPlayer player)
    {
        Quest.CurrentGoalId = null;
        GoalSyncNamespace.Inst.ActivateSpecificGoal("daily-films", Quest);
        var quest = Quest.CurrentGoal!;
        // This deal has no Worth and is measured in coins, so the prize has to be coins too.
        quest.rewardType.Data = (int)GoalRewardData.RewardType.COINS;
        // Adds the whole target at once: a target of 5 gets 5.
        quest.AddProgress(quest.GetGoalData()!.target, false, true);
        return true;
    }

    /// <summary>From somebody else in the club. Chests that he has left would lie above it.</summary>
    private static bool Write(string type)
    {
        // With three chests the change is -3, which leaves none.
        StoreInventory.Inst.ApplyGiftBoxDelta("GiftShell", -StoreInventory.Inst.GetGiftboxCount("GiftShell"), "test", true);
        // A new id for each letter keeps repeated gifts apart, and the time comes from the
        // program's clock, in seconds.
        var (id, player, time) = (Guid.NewGuid().ToString("N"), PlayerData.GetPlayerData().userId!, new DateTimeOffset(CurrentTime.Now()).ToUnixTimeSeconds());
        return Send($"insert into inbox values ({id}, {player}, {type}, {time}, {Gift}, null, 0, 0)");
    }

    /// <summary>
    /// As a FormattableString the values reach Run apart from the text. The result is true so that
    /// a Lay can return it directly.
    /// </summary>
    private static bool Send(FormattableString letter)
    {
        ((BackendDoor)NetworkDoor.Handler).Backend.Transact(store => store.Run(letter));
        return true;
    }
}
