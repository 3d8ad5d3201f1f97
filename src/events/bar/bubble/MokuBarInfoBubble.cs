using System.Collections;
using System.Globalization;

public interface IMokuBarInfoBubbleView
{
    void InitializeOrdersForEachRow(int rowIndex, string orderTitle, List<MokuBarIngredientConfig> ingredients,
        Dictionary<IngredientType, InventoryStorageData>? fruit, IRewardVisualCfgEntry? visualCfg, string rewardText);

    void InitializeInventoryItems(string imgUrl, string count);

    void ToggleOrdersObj(bool isOn);

    void ToggleInventoryObj(bool isOn);

    void ResetInventoryItemView();

    void ResetOrderItemView();
}

[Serializable]
public class OrderRow
{
    public MokuBarInfoInventoryItem[] ingredientItems = [];
    public Label? orderTitle;
    public Image? rewardImage;
    public Label? rewardText;
}

/// <summary>Shows what lies in the cooler, and at the table also what the guests want. The next touch closes it.</summary>
[CanUnloadPrefabInstance]
public class MokuBarInfoBubbleView : Component, IMokuBarInfoBubbleView
{
    private const float MostSeconds = 8;

    public GameObject? panel;
    public OrderRow[] orderRows = [];
    public GameObject[] orderRowObjs = [];
    public RectTransform? inventoryRowsObj;
    public GameObject? inventoryItem;
    public GameObject? ordersObj;
    public GameObject? inventoryObj;

    private readonly List<GameObject> inventoryItemObjs = [];
    private CoroutineHandle? showing;

    public static MokuBarInfoBubbleView? Inst => Sole<MokuBarInfoBubbleView>.Inst;

    public static void LoadAndCall(Action<MokuBarInfoBubbleView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<MokuBarInfoBubbleView>.Use(action, callOnFailure, activityIndicator);

    public static void Unload()
    {
        if (Inst is { } view)
            PrefabInstance.UnloadInstance(view);
    }

    public void Open(Action? closed)
    {
        showing?.Stop();
        panel!.SetActive(true);
        showing = UpdateMgr.Inst.StartSequence(GameObject, DoShow());
        showing.onStopped += () =>
        {
            panel.OrNull()?.SetActive(false);
            closed?.Invoke();
        };

        static IEnumerator DoShow()
        {
            yield return MostSeconds;
        }
    }

    /// <summary>Wired to what lies behind it.</summary>
    public void Close() => showing?.Stop();

    public void InitializeOrdersForEachRow(int rowIndex, string orderTitle, List<MokuBarIngredientConfig> ingredients,
        Dictionary<IngredientType, InventoryStorageData>? fruit, IRewardVisualCfgEntry? visualCfg, string rewardText)
    {
        var row = orderRows[rowIndex];
        row.orderTitle.OrNull()?.Text = Text.Inst.TranslateIfContains(orderTitle);
        Wishes.Show(row.ingredientItems, ingredients, fruit);
        if (row.rewardImage.Exists() && visualCfg != null)
            (row.rewardImage.Sprite, row.rewardImage.Material) = (visualCfg.Sprite, visualCfg.GetMaterial(RewardMaterialSetting.Normal));
        row.rewardText.OrNull()?.Text = rewardText;
        orderRowObjs[rowIndex].SetActive(true);
    }

    public void InitializeInventoryItems(string imgUrl, string count)
    {
        var item = Instantiate(inventoryItem!, inventoryRowsObj);
        item.GetComponent<MokuBarInfoInventoryItem>()!.InitializeItem(imgUrl, count);
        inventoryItemObjs.Add(item);
    }

    public void ToggleOrdersObj(bool isOn) => ordersObj.OrNull()?.SetActive(isOn);

    public void ToggleInventoryObj(bool isOn) => inventoryObj.OrNull()?.SetActive(isOn);

    public void ResetInventoryItemView()
    {
        inventoryItemObjs.ForEach(static item => Destroy(item));
        inventoryItemObjs.Clear();
    }

    public void ResetOrderItemView() => Array.ForEach(orderRowObjs, static row => row.SetActive(false));

    protected override void OnCreated()
    {
        if (Sole<MokuBarInfoBubbleView>.Claim(this))
            GetComponent<Canvas>()?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed() => Sole<MokuBarInfoBubbleView>.Leave(this);
}

public interface IMokuBarInfoBubbleController
{
    void RegisterView(IMokuBarInfoBubbleView view);

    void UnRegisterView();

    void CheckAndShowActiveCustomerOrders();

    void CheckAndShowCurrentInventory();

    void ShowThreePanelFtue();

    void ToggleOrdersObj(bool isOn);

    void ToggleInventoryObj(bool isOn);

    void ResetInventoryItemView();
}

public sealed class MokuBarInfoBubbleController(IMokuBarConfigWrapper configWrapper, IMokuBarInventorySyncService inventorySyncService,
    IMokuBarCustomerSyncService customerSyncService, IMokuBarAnalytics mokuBarAnalytics, MokuBarRewards rewards) : IMokuBarInfoBubbleController
{
    private IMokuBarInfoBubbleView? view;

    public void RegisterView(IMokuBarInfoBubbleView view) => this.view = view;

    public void UnRegisterView() => view = null;

    public void CheckAndShowActiveCustomerOrders()
    {
        view?.ResetOrderItemView();
        var fruit = inventorySyncService.GetCurrentInventoryStorageAsMap();
        foreach (var (place, customer) in customerSyncService.GetActiveCustomersConfigForEvent().Index())
            view?.InitializeOrdersForEachRow(place, configWrapper.GetRecipeConfigForId(customer.recipeId)?.recipeTitleText ?? "",
                configWrapper.GetIngredientsConfigForRecipe(customer.recipeId), fruit, rewards.GetRewardVisualEntry(customer.rewardId),
                $"x{rewards.GetRewardItem(customer.rewardId)?.GetAmount() ?? 0:n0}");
        mokuBarAnalytics.OrderClick();
    }

    public void CheckAndShowCurrentInventory()
    {
        view?.ResetInventoryItemView();
        var fruit = inventorySyncService.GetCurrentInventoryStorageAsMap();
        foreach (var ingredient in inventorySyncService.GetAllUniqueIngredientsForActiveEvent())
            view?.InitializeInventoryItems(ingredient.ingredientImageUrl, Wishes.Have(ingredient, fruit).ToString(CultureInfo.InvariantCulture));
        mokuBarAnalytics.InventoryClick();
    }

    public void ShowThreePanelFtue() => BottomHudFtueUIController.LoadAndCall(
        static guide => guide.OrNull()?.InitializeFtueAndShow(FtueType.FTUE_MOKU_BAR, true, null), true, true);

    public void ToggleOrdersObj(bool isOn) => view?.ToggleOrdersObj(isOn);

    public void ToggleInventoryObj(bool isOn) => view?.ToggleInventoryObj(isOn);

    public void ResetInventoryItemView() => view?.ResetInventoryItemView();
}

/// <summary>What a drink wants, and what of it is there.</summary>
public static class Wishes
{
    public static int Have(MokuBarIngredientConfig ingredient, Dictionary<IngredientType, InventoryStorageData>? fruit) =>
        fruit?.GetValueOrDefault(ingredient.ingredientType)?.currentCount ?? 0;

    public static bool AreFulfilled(List<MokuBarIngredientConfig> ingredients, Dictionary<IngredientType, InventoryStorageData>? fruit) =>
        ingredients.TrueForAll(one => Have(one, fruit) >= one.count);

    /// <summary>Each with what is there of what is wanted; places that are left over go.</summary>
    public static void Show(MokuBarInfoInventoryItem[] places, List<MokuBarIngredientConfig> ingredients, Dictionary<IngredientType, InventoryStorageData>? fruit)
    {
        foreach (var (index, place) in places.Index())
        {
            place.GameObject.SetActive(index < ingredients.Count);
            if (index >= ingredients.Count)
                continue;
            var (one, have) = (ingredients[index], Have(ingredients[index], fruit));
            place.InitializeItem(one.ingredientImageUrl, string.Create(CultureInfo.InvariantCulture, $"{have}/{one.count}"));
            place.ToggleCheckMarkObj(have >= one.count);
        }
    }
}
