using System.Globalization;

/// <summary>What a new keeper gets to begin with. It is his already; this only hands it over.</summary>
public class AnimalSanctuaryFtueGiftView : Component
{
    public BetterButton? collectBtn;
    public Animator? animator;
    public AnimalSanctuaryFtueGiftListItemView? itemTemplate;
    public Transform? giftsRoot;

    [OptionalReference]
    public PullObjectsToTarget? pullObjsToTarget;

    private readonly List<AnimalSanctuaryFtueGiftListItemView> _gifts = [];
    private Action? _onHide;

    /// <param name="gifts">How much of each item.</param>
    public void Show(IReadOnlyDictionary<string, int> gifts, Action? onHide)
    {
        _onHide = onHide;
        _gifts.Clear();
        foreach (var (itemId, amount) in gifts)
        {
            var item = Instantiate(itemTemplate!, giftsRoot);
            (item.Transform.LocalPosition, item.Transform.LocalScale) = (Vector3.zero, Vector3.one);
            item.Init(itemId, amount);
            _gifts.Add(item);
        }
        AnimatorHelper.PlayAnimation(animator, "Show");
    }

    public void Hide()
    {
        AnimatorHelper.PlayAnimation(animator, "Hide");
        giftsRoot.DestroyChildren();
        _gifts.Clear();
        var onHide = _onHide;
        _onHide = null;
        onHide?.Invoke();
    }

    /// <summary>Wired to its button, which works once.</summary>
    public void OnClickCollect()
    {
        collectBtn.OrNull()?.Interactable = false;
        if (!pullObjsToTarget.Exists())
            return;
        foreach (var gift in _gifts)
            gift.TurnOffText();
        pullObjsToTarget.StartAnimationSequence(_gifts.Select(static gift => gift.GameObject), collectBtn.OrNull()?.GameObject, Hide);
    }
}

public class AnimalSanctuaryFtueGiftListItemView : Component
{
    public SingleRewardView? rewardView;
    public Label? descText;

    private static IAnimalSanctuaryManager UIManager => Services.Of<IAnimalSanctuaryManager>();

    private static ITextWrapper TextUtils => Services.Of<ITextWrapper>();

    public void Init(string itemId, int amount)
    {
        rewardView!.SetRewardImage(UIManager.GetResourceCfgById(itemId), RewardMaterialSetting.Normal);
        rewardView.SetRewardAmount(string.Create(CultureInfo.InvariantCulture, $"x{amount}"), RewardMaterialSetting.Normal);
        rewardView.SetRewardName(TextUtils.TranslateIfContains("as_" + itemId, []), RewardMaterialSetting.Normal);
        descText.OrNull()?.Text = TextUtils.TranslateIfContains($"as_{itemId}_desc", []);
    }

    public void TurnOffText() => rewardView!.ToggleSanctuaryGameObjectsVisibility(false);
}
