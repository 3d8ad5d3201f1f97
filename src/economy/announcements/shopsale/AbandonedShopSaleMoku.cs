/*
 * Cycles a badge's icon through a list of reward visuals until it is told to stop. The view
 * registers itself with the controller, whose Init copies the entries and starts the view's
 * coroutine on the update manager. That coroutine calls back: it reads AllowPlayAnimation before
 * each icon and lets the controller pick the entry, which returns to the view's UpdateIcon. A view
 * has to be registered before Init gets a filled list, because the sequence is made from it.
 */
using System.Collections;

public interface IAbandonedShopSaleMokuView
{
    void RegisterController();

    IEnumerator AnimateAndCycleRewardIcon(int index);

    void UpdateIcon(IRewardVisualCfgEntry rewardVisualCfg);
}

public interface IAbandonedShopSaleMokuController
{
    void RegisterView(IAbandonedShopSaleMokuView? view);

    void Init(List<IRewardVisualCfgEntry>? rewardVisualCfgEntries);

    IRewardVisualCfgEntry? GetRewardVisualCfgEntryAtIndex(int index);

    void UpdateIcon(int index);

    void StopMokuAnimation();

    int RewardVisualCfgEntriesCount { get; }

    bool AllowPlayAnimation { get; }
}

/// <summary>Lets the badge go through the goods for as long as the sale shows.</summary>
public sealed class AbandonedShopSaleMokuController(ICustomLogger _logger, IUpdateMgrService _updateMgr) : IAbandonedShopSaleMokuController
{
    private readonly List<IRewardVisualCfgEntry> _rewardVisualCfgEntries = [];
    private IAbandonedShopSaleMokuView? _view;
    private CoroutineHandle? mokuAnimationHandle;

    public int RewardVisualCfgEntriesCount => _rewardVisualCfgEntries.Count;

    public bool AllowPlayAnimation { get; private set; }

    public void RegisterView(IAbandonedShopSaleMokuView? view)
    {
        if (view == null)
            _logger.ErrorLog("AbandonedShopMokuController::RegisterView() - View is null");
        else
            _view = view;
    }

    public void Init(List<IRewardVisualCfgEntry>? rewardVisualCfgEntries)
    {
        // A null or empty list changes nothing, so a cycle that is already running goes on with
        // its old entries. It also means that the count is above zero whenever AllowPlayAnimation
        // is true, and the view divides by that count.
        if (rewardVisualCfgEntries is not { Count: > 0 })
            return;
        // Without this, a second Init would leave two loops changing the same icon.
        mokuAnimationHandle?.Stop();
        _rewardVisualCfgEntries.Clear();
        _rewardVisualCfgEntries.AddRange(rewardVisualCfgEntries);
        // Set before the start, since the loop tests it ahead of its first icon.
        AllowPlayAnimation = true;
        mokuAnimationHandle = _updateMgr.StartSequence(_view!.AnimateAndCycleRewardIcon(0));
    }

    /// <summary>
    /// An index outside the list gives null, which UpdateIcon takes as nothing to draw.
    /// </summary>
    public IRewardVisualCfgEntry? GetRewardVisualCfgEntryAtIndex(int index) => _rewardVisualCfgEntries.ElementAtOrDefault(index);

    public void UpdateIcon(int index)
    {
        if (GetRewardVisualCfgEntryAtIndex(index) is { } entry)
            _view!.UpdateIcon(entry);
    }

    public void StopMokuAnimation()
    {
        AllowPlayAnimation = false;
        mokuAnimationHandle?.Stop();
        mokuAnimationHandle = null;
    }
}

public class AbandonedShopSaleMokuView : Component, IAbandonedShopSaleMokuView
{
    [OptionalReference]
    public Animator? animator;
    public string revealAnimName = "";
    public float iconUpdateDelayTime = 1;
    public float maxDelayAnimTime = 0.6f;
    public Image? rewardIconImage;

    private IAbandonedShopSaleMokuController? _mokuController;

    public void RegisterController()
    {
        _mokuController = Locator.Inst.GetRequiredService<IAbandonedShopSaleMokuController>();
        _mokuController.RegisterView(this);
    }

    public IEnumerator AnimateAndCycleRewardIcon(int index)
    {
        // Wraps at the end: with three entries index 2 is followed by (2 + 1) % 3 = 0. A single
        // entry is simply drawn again.
        for (; _mokuController is { AllowPlayAnimation: true } moku && this.Exists(); index = (index + 1) % moku.RewardVisualCfgEntriesCount)
        {
            moku.UpdateIcon(index);
            yield return iconUpdateDelayTime;
            // The reveal plays late in an icon's turn, just ahead of the swap to the next one.
            // With the default delays a turn waits 1 + 0.6 = 1.6 in all.
            if (revealAnimName != "" && animator.Exists())
                AnimatorHelper.PlayAnimation(animator, revealAnimName);
            yield return maxDelayAnimTime;
        }
    }

    public void UpdateIcon(IRewardVisualCfgEntry rewardVisualCfg)
    {
        if (rewardIconImage.OrNull() is not { } icon)
        {
            HOKU.Error("AbandonedShopSaleMokuView::UpdateIcon() - RewardIconImage GO is null", HOKU.Topic.DIPS);
            return;
        }
        // An entry without a sprite or a material leaves the one of the entry before it in place.
        if (rewardVisualCfg.Sprite.Exists())
            icon.Sprite = rewardVisualCfg.Sprite;
        if (rewardVisualCfg.GetMaterial(RewardMaterialSetting.Normal) is { } material)
            icon.Material = material;
    }

    protected override void OnCreated()
    {
        // The panel may have registered this view already, before it was created.
        if (_mokuController == null)
            RegisterController();
    }

    protected override void OnDestroyed() => _mokuController?.StopMokuAnimation();
}
