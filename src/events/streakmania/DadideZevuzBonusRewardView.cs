/*
 * Lets the player draw one bonus reward from a row of cards. Init stores the rewards and two
 * callbacks, and a click then reveals one card, reports the flip and starts the timed way out,
 * which reports the hiding. A card's index serves both arrays, so they must have the same order
 * and length.
 */
using System.Collections;

/// <summary>Three cards lie face down, and the player takes what is on one of them.</summary>
public class DadideZevuzBonusRewardView : Component
{
    private const string FLIP_ANIM = "flip";
    private const string SHOW_ANIM = "Show";
    private const string HIDE_ANIM = "Hide";
    private const float ANIM_LEN = 3;
    private const float WAIT_FOR_HIDE = 1;

    public DadideZevuzBonusRewardItem[] bonusRewardItems = [];
    public Animator? anim;

    private IRewardItem[] rewardItems = [];
    private Action<int>? onBonusRewardFlipped;
    private Action<int>? onBonusRewardHidden;

    public void Init(IRewardItem[] rewards, Action<int> onFlipped, Action<int> onHidden)
    {
        (rewardItems, onBonusRewardFlipped, onBonusRewardHidden) = (rewards, onFlipped, onHidden);
        GameObject.GetComponent<Canvas>().OrNull()?.WorldCamera = Camera.Main;
        anim?.Play(SHOW_ANIM);
    }

    /// <summary>Wired to the cards.</summary>
    public void PlayFlipAnimAndProcessRewardCollection(int card)
    {
        // The callback doubles as the lock: it is null before Init and after the first click, so
        // other clicks do nothing.
        if (onBonusRewardFlipped is not { } onFlipped)
            return;
        onBonusRewardFlipped = null;
        foreach (var item in bonusRewardItems) item.clickButton!.Interactable = false;
        bonusRewardItems[card].Show(rewardItems[card]);
        bonusRewardItems[card].anim?.Play(FLIP_ANIM);
        // Called at once, without waiting for the flip to be seen.
        onFlipped(card);
        UpdateMgr.Inst.StartSequence(GameObject, Leave(card));
    }

    private IEnumerator Leave(int card)
    {
        yield return ANIM_LEN;
        anim?.Play(HIDE_ANIM);
        yield return WAIT_FOR_HIDE;
        // Comes after both waits, 3 + 1 = 4 after the flip began.
        onBonusRewardHidden?.Invoke(card);
    }
}

/// <summary>One of the three cards.</summary>
public class DadideZevuzBonusRewardItem : Component
{
    public Image? rewardImage;
    public Label? rewardCountText;
    public Animator? anim;
    public BetterButton? clickButton;

    public void Show(IRewardItem reward)
    {
        Services.Of<IRewardVisualCfg>().SetImageSpriteAndMaterialForRewardItem(reward, rewardImage!, RewardMaterialSetting.Normal, null);
        rewardCountText?.Text = DadideZevuzRewardController.AmountOf(reward);
    }
}
