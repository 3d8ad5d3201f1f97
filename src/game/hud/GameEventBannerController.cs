/*
 * Shows one of two faces on the banner, depending on the flags in ShowCfg, and lets the animator
 * play the matching state. For more cards it also starts FlyIcon, which moves the icon out of the
 * banner and up to the button in HudBottomController. Show returns the handle of that flight so
 * that a caller can wait for it; in the other cases it returns null.
 */
using System.Collections;

/// <summary>Announces an event across the table. The icon of more cards then flies into their button.</summary>
public class GameEventBannerController : Component
{
    private const float Rise = 50;
    private const float FlightSpeed = 5;

    [OptionalReference]
    public GameObject? luckyZuvObj;
    public GameObject moreCardsObj = null!;
    public Label eventName = null!;
    public Animator animator = null!;

    public CoroutineHandle? Show(ShowCfg? showCfg)
    {
        if (showCfg == null)
            return null;
        GameObject.SetActive(true);
        // If both flags are set, Lucky Zuv wins and no icon flies.
        if (showCfg.showLuckyZuv)
            ShowFace(true, "show", "Lucky Zuv!");
        else if (showCfg.showMoreCards)
        {
            ShowFace(false, "moreCards_show", "Vu'Ru' Cards!");
            return UpdateMgr.Inst.StartSequence(GameObject, FlyIcon());
        }
        return null;
    }

    public static IEnumerator MoveMoreCardsIcon(Transform moreCardsIcon, Vector3 targetPos)
    {
        var start = moreCardsIcon.LocalPosition;
        // Moves in a straight line at 5 lengths a second, so the way takes about 0.2 seconds
        // whatever the distance. The target is in the space of the icon's parent.
        for (var progress = 0f; progress < 1; progress += FlightSpeed * Clock.Delta)
        {
            moreCardsIcon.LocalPosition = Vector3.Lerp(start, targetPos, progress);
            yield return null;
        }
        // The loop stops before a Lerp at 1, so the exact end has to be set here.
        moreCardsIcon.LocalPosition = targetPos;
    }

    protected override void OnCreated() => GameObject.GetComponentInChildren<Canvas>(true)?.WorldCamera = Camera.Main;

    private void ShowFace(bool isLuckyZuv, string state, string name)
    {
        luckyZuvObj.SetActiveIfThere(isLuckyZuv);
        moreCardsObj.SetActive(!isLuckyZuv);
        animator.Play(state);
        eventName.Text = Text.Inst.TranslateIfContains(name);
    }

    private IEnumerator FlyIcon()
    {
        // Without a first child that has an Animator there is nothing to fly, and the sequence
        // ends without a sound.
        if (moreCardsObj.Transform.ChildCount == 0 || moreCardsObj.Transform.GetChild(0) is var icon && icon.GetComponent<Animator>() is not { } iconAnimator)
            yield break;
        yield return 2f;
        iconAnimator.Play("hide");
        var group = HudBottomController.Inst!.moreCardsGrp;
        // The true keeps the icon's place on screen while its parent changes. From here on its
        // local position counts from the new parent, so this must come before both moves.
        icon.SetParent(group.moreCardEventAnim.Transform, true);
        yield return MoveMoreCardsIcon(icon, icon.LocalPosition + new Vector3(0, Rise, 0));
        yield return MoveMoreCardsIcon(icon, group.morecardImg.Transform.LocalPosition);
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_collectibleReveal");
        Destroy(icon.GameObject, 2);
    }

    public class ShowCfg
    {
        public bool showLuckyZuv;
        public bool showMoreCards;
    }
}
