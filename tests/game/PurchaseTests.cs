/*
 * Checks what a purchase does to coins, inventory and dialogs, for wild cards, volcano cards and
 * red star boosters. The offers are added to bare objects, and their settings are made by hand in
 * each test. Two doubles are registered with the table: Dialogs records and answers questions, and
 * League decides whether red stars count. Inventory and player data are reached through static
 * members, so EmptyBag runs before and after each case to keep one from feeding the next.
 */
using System.Reflection;

namespace Tests.Game;

/// <summary>Cards and boosters for coins, and what the store delivers late.</summary>
public sealed class PurchaseTests : IDisposable
{
    private readonly Dialogs dialogs;
    private readonly DealtTable table;
    private readonly League league = new();

    public PurchaseTests()
    {
        // The proxy is one object with two faces: the services see the interface, and the tests
        // set answers through the class.
        var manager = DispatchProxy.Create<IGenericDialogManager, Dialogs>();
        dialogs = (Dialogs)(object)manager;
        table = new DealtTable(services =>
        {
            services.AddService(manager);
            services.AddService<ILeaderboardV2Manager>(league);
        });
        EmptyBag();
    }

    private static StoreInventory Inventory => StoreInventory.Inst;

    public void Dispose()
    {
        // The bag is emptied while the table still stands, just as the constructor fills the
        // table's services before emptying it.
        EmptyBag();
        table.Dispose();
    }

    /// <summary>
    /// Exactly 3,000 is enough and leaves 0. With 2,999 nothing is taken, no card arrives and the
    /// result is no success.
    /// </summary>
    [Theory]
    [InlineData(3000, 0, 1)]
    [InlineData(2999, 2999, 0)]
    public void ACardCostsItsCoins(int purse, int left, int cards)
    {
        SetCoins(purse);
        var wild = new GameObject("Wild").AddComponent<LorvaneUpsellWildDialog>();
        (wild.useTokenPrice, wild.wildTokenPrice) = (true, 3000);
        var result = new UpsellCardDialog.Result();
        wild.BuyWild(result);
        Assert.Equal((left, cards, cards == 1), (Coins, Inventory.wildCount.Data, result.success));
    }

    /// <summary>Only who has not just bought it needs to hear of it.</summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void TheStoreMayDeliverLate(bool isExpected, int messages)
    {
        var volcano = new GameObject("Volcano").AddComponent<LorvaneUpsellVolcanoDialog>();
        volcano.skipConfirmationDialog = isExpected;
        volcano.ProcessPendingPurchase(new PurchaseHandle("volcanocard2"));
        table.Step();
        // The card arrives in both cases. The flag is false afterwards even where it was set, so
        // it silences one delivery and not the next.
        Assert.Equal((1, messages, false), (Inventory.volcanoCount.Data, dialogs.Shown.Count, volcano.skipConfirmationDialog));
    }

    /// <summary>The first one is free, then come owned ones, then coins; a no changes nothing.</summary>
    [Theory]
    [InlineData(false, 1, true, "free", 5000, 1)]
    [InlineData(true, 1, true, "use", 5000, 0)]
    [InlineData(true, 0, true, "[[tok]] 3,000", 2000, 0)]
    [InlineData(true, 0, false, "[[tok]] 3,000", 5000, 0)]
    public void RedStarsAreDoubledForWhatThePlayerHas(bool hadFreeOne, int owned, bool accepts, string button, int coins, int left)
    {
        SetCoins(5000);
        PlayerData.GetPlayerData().redStarBoosterTutorial = hadFreeOne;
        Inventory.ApplyRsbDelta(owned, "test", false);
        dialogs.Answer = accepts;
        var offer = new GameObject("Red stars").AddComponent<LorvaneUpsellRedStarBoosterDialog>();
        (offer.useTokenPrice, offer.rsbTokenPrice) = (true, 3000);

        // The purchase is a sequence that moves on only as the table is stepped, so its results
        // are read after it is done.
        var sequence = UpdateMgr.Inst.StartSequence(offer.BuyRedStarBooster());
        table.StepUntil(() => sequence.IsDone);

        // The first dialog tells which way of paying was offered: 5,000 coins less the 3,000 on
        // the button leave 2,000.
        Assert.Contains(button, dialogs.Shown[0]);
        Assert.Equal((coins, left), (Coins, Inventory.rsbCount.Data));
        // A player who has had the free one keeps the mark, and one who hasn't gets it by
        // accepting.
        Assert.Equal(hadFreeOne || accepts, PlayerData.GetPlayerData().redStarBoosterTutorial);
    }

    /// <summary>He has thought about it for too long.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    [InlineData(true, 0)]
    public void NoBoosterIsUsedOrSoldWhileNoRedStarsCount(bool hadFreeOne, int owned)
    {
        SetCoins(5000);
        PlayerData.GetPlayerData().redStarBoosterTutorial = hadFreeOne;
        Inventory.ApplyRsbDelta(owned, "test", false);
        (dialogs.Answer, dialogs.Asked) = (true, () => league.IsOver = true);
        var offer = new GameObject("Red stars").AddComponent<LorvaneUpsellRedStarBoosterDialog>();
        (offer.useTokenPrice, offer.rsbTokenPrice) = (true, 3000);
        // On the first visit the league ends while the question is open, so the yes comes too
        // late. The second visit finds it over and asks nothing, which is why one dialog is
        // expected for two visits.
        for (var visit = 0; visit < 2; visit++)
        {
            var sequence = UpdateMgr.Inst.StartSequence(offer.BuyRedStarBooster());
            table.StepUntil(() => sequence.IsDone);
        }
        Assert.Equal((hadFreeOne, owned, 5000, 1), (PlayerData.GetPlayerData().redStarBoosterTutorial, Inventory.rsbCount.Data, Coins, dialogs.Shown.Count));
    }

    private static int Coins => (int)PlayerData.GetPlayerData().GetCoins();

    /// <summary>
    /// Each call takes away just what is owned, which brings the counts to zero. The free booster
    /// becomes available again, too.
    /// </summary>
    private static void EmptyBag()
    {
        Inventory.ApplyWildDelta(-Inventory.wildCount.Data, "test", true);
        Inventory.ApplyVolcanoDelta(-Inventory.volcanoCount.Data, "test", true);
        Inventory.ApplyRsbDelta(-Inventory.rsbCount.Data, "test", true);
        PlayerData.GetPlayerData().redStarBoosterTutorial = false;
    }

    private static void SetCoins(long coins)
    {
        var player = PlayerData.GetPlayerData();
        player.NO_ANALYTIC_ChangeCoins(coins - player.GetCoins(), false, false, false);
    }

    private sealed class League : ILeaderboardV2Manager
    {
        public bool IsOver { get; set; }

        /// <summary>
        /// New data comes with each call, so nothing a caller writes into it is seen by the next.
        /// </summary>
        public LeaderboardEventPlayerData? TryGetOrCreateCurrentEventPlayerData() => new();

        public bool ShouldShowRedStarBlock() => !IsOver;

        public void ResetEndOfWorldRedStarsLevelData()
        {
        }
    }

    /// <summary>Remembers what is shown, and answers questions.</summary>
    public class Dialogs : DispatchProxy
    {
        public List<string> Shown { get; } = [];

        public bool Answer { get; set; }

        public Action? Asked { get; set; }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            // Answered before anything else, so asking whether the view is there neither counts as
            // a question nor triggers Asked.
            if (method!.Name == "get_IsViewAvailable")
                return true;
            // Only the text arguments are kept, joined into one string, so a test can look for a
            // button's label without knowing its position.
            if (method.Name is nameof(IGenericDialogManager.Alert) or nameof(IGenericDialogManager.Confirm))
                Shown.Add(string.Join('|', arguments!.OfType<string>()));
            // Runs before the answer is given, which lets a test change the world while the player
            // is still thinking.
            Asked?.Invoke();
            // The callback is called at once, before the dialog method returns.
            arguments?.OfType<Action<bool>>().FirstOrDefault()?.Invoke(Answer);
            // A value type needs a real default, since the proxy can't unbox null. Void has to be
            // left out because no instance of it can be created.
            return method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null;
        }
    }
}
