using System.Globalization;

/// <summary>What the game reports of the bar.</summary>
public interface IMokuBarAnalytics
{
    void IslandHudButtonShow();

    void IslandHudButtonClick();

    void MainUIShow(string source);

    void GameStart();

    void InventoryClick();

    void PrizeClick();

    void ServeReady(string recipeId);

    void ServeClick(string recipeId, string rewardId);

    void ServeClickAfter(string recipeId, string rewardId);

    void MadeProgress();

    void FtueClick();

    void OrderClick();
}

public sealed class MokuBarAnalytics(IMokuBarConfigWrapper config, IMokuBarInventorySyncService inventory,
    IMokuBarCustomerSyncService customers, IMokuBarGameFruitCardsList fruitCards, ILorvaneLastGameInfo lastGame, ILorvaneApp lorvane) : IMokuBarAnalytics
{
    public const string ACTION = "moku_bar";
    public const string SOURCE_ISLAND = "island";
    public const string SOURCE_PROGRESS = "progress";
    public const string SOURCE_DIPS = "dips";
    public const string SOURCE_END_GAME_CLICK = "end_game_click";

    private string EventId => config.GetActiveEventConfig()?.eventId ?? "";

    private string Inventory => Describe((inventory.GetCurrentInventoryStorageAsMap() ?? []).Select(static one => (one.Key, one.Value.currentCount)));

    private int Served => customers.GetRewardedCustomers()?.Count ?? 0;

    private int Guests => customers.GetAllCustomersConfigDataForActiveEvent().Count;

    public void IslandHudButtonShow() => Send("hub_button_show");

    public void IslandHudButtonClick() => Send("hub_button_click");

    public void MainUIShow(string source) => Send("main_ui_show", value_varchar5: source);

    public void GameStart() => LevelAnalyticHelper.SendEventForParams(new GameStartMokuBarLevelEventParams());

    public void InventoryClick() => Send("inventory_click", value_varchar5: Inventory);

    public void PrizeClick() => Send("prize_click", value_varchar5: Inventory, value_int: Served, value_int2: Guests);

    public void ServeReady(string recipeId) => Send("serve_ready", recipeId);

    public void ServeClick(string recipeId, string rewardId) => SendServed("serve_click", recipeId, rewardId);

    public void ServeClickAfter(string recipeId, string rewardId) => SendServed("serve_click_after", recipeId, rewardId);

    public void MadeProgress() => UIAnalyticHelper.SendLegacyUIEvent(ACTION, "progress", EventId, LorvaneAnalyticsV2.GetLevelSessionId(), "",
        lastGame.GetLastGamePlayfieldCardLeft(), (int)lastGame.GetLastGameTimeLeft(), attr36: Text(lorvane.MustClearCardCount()), attr37: Inventory,
        attr38: Describe(fruitCards.GetCollectedIngredientsAsCountMap().Select(static one => (one.Key, one.Value))),
        attr39: Describe(fruitCards.GetAllIngredientsAsCountMap().Select(static one => (one.Key, one.Value))));

    public void FtueClick() => UIAnalyticHelper.SendLegacyUIEvent(ACTION, "ftue_click");

    public void OrderClick() => Send("order_click", value_varchar5: Inventory);

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static string Describe(IEnumerable<(IngredientType Type, int Count)> fruit) => string.Concat(fruit.Select(static one => $"{one.Type} {one.Count}, "));

    private void Send(string what, string value_varchar4 = "", string value_varchar5 = "", int value_int = 0, int value_int2 = 0) =>
        UIAnalyticHelper.SendLegacyUIEvent(ACTION, what, EventId, value_varchar4, value_varchar5, value_int, value_int2);

    private void SendServed(string what, string recipeId, string rewardId) => UIAnalyticHelper.SendLegacyUIEvent(
        ACTION, what, EventId, recipeId, rewardId, Served, Guests, attr37: Inventory, value_varchar6: Guid.NewGuid().ToString());
}
