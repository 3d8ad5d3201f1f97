[GameService]
public interface IMokuBarConfigWrapper
{
    bool IsFeatureFlagEnabled();

    int GetCurrentTierLevelTimer();
}

[GameService]
public interface IMokuBarAnalytics
{
    void MadeProgress();
}

[GameService]
public interface IMokuBarGameHudController : ISpecialGamesHudBaseController;

[GameService]
public interface IMokuBarGameFruitCardsList
{
    Dictionary<string, int> GetUncoveredIngredientsAsCountMap();

    List<Card> GetCoveredCardsList();

    void CleanUpFruitCardsInList();
}

[GameService]
public interface IMokuBarGameFruitCardSpawner
{
    List<Card> SortPlayfieldCardsToPrepForFruitSpawning(List<Card> cards);

    void SpawnFruitCards(List<Card> cards);
}

[GameService]
public interface IMokuBarGameFruitCardCollection
{
    void RegisterPlayfieldCardClickEvent();

    void UnregisterPlayfieldCardClickEvent();
}

[GameService]
public interface IMokuBarResultsController
{
    void ShowResultsView(bool wonGame, Action? callback);

    CoroutineHandle? PlayGameEndCardFadeAnim(List<Card> coveredCards);

    void InitializeUncoveredFruitCardsForResults(Dictionary<string, int> ingredients);
}

[GameService]
public interface IMokuBarInventorySyncService
{
    void UpdateInventoryStorageFromIngredientMap(Dictionary<string, int> ingredients);
}

public interface IMokuBarInfoBubbleView;

[GameService]
public interface IMokuBarInfoBubbleController
{
    void RegisterView(IMokuBarInfoBubbleView view);

    void ToggleOrdersObj(bool isOn);

    void ToggleInventoryObj(bool isOn);

    void CheckAndShowActiveCustomerOrders();

    void CheckAndShowCurrentInventory();

    void ResetInventoryItemView();
}

[NotBuilt]
public partial class MokuBarSyncData : SyncDataPlayerNamespace
{
    private static MokuBarSyncData? inst;

    public static MokuBarSyncData Inst => Loaded(ref inst);
}

[NotBuilt]
public partial class MokuBarInfoBubbleView : Component, IMokuBarInfoBubbleView
{
    public static MokuBarInfoBubbleView? _inst { get; protected set; }
}

[NotBuilt]
public partial class MokuBarMainView : Component
{
    public static void LoadAndCall(Action<MokuBarMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void InitializeAndShowMainView(Action? onFinishShowCallback, bool withFade) => onFinishShowCallback?.Invoke();
}

[NotBuilt]
public partial class MokuBarGameHudView : SpecialGamesHudBaseView
{
    public static MokuBarGameHudView? Inst { get; protected set; }

    public override void RegisterController()
    {
    }

    public override void UnRegisterController()
    {
    }
}

[NotBuilt]
public partial class MokuBarResultsView : SpecialGamesResultBaseView
{
    public static MokuBarResultsView? Inst { get; protected set; }

    public override void RegisterView()
    {
    }

    public override void UnRegisterView()
    {
    }

    protected override void SetShowAnimCfg(bool wonGame, bool timerExpired)
    {
    }
}
