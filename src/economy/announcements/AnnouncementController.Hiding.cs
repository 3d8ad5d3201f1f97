/*
 * Closes the panel, either with its plain animation or by shrinking it towards the button where
 * the offer can be found again. OnClickExit notes the player's refusal and goes on to Hide, which
 * frees the back button and starts two sequences: the animation and a delayed reset.
 * ShrinkToTarget saves the anchors and sets needToResetPositionAfterShrinkAnim; the reset puts
 * them back and lets go of the panel. A new announcement that comes before the delay is over does
 * the reset itself.
 */
using System.Collections;

public partial class AnnouncementController
{
    private const float ShrinkTime = 0.5f;
    private const float ParticleTime = 0.75f;
    /// <summary>
    /// Has to outlast ShrinkTime and ParticleTime together, 0.5 + 0.75 = 1.25, or the panel would
    /// jump back to full size during the effect.
    /// </summary>
    private const float ResetDelay = 1.5f;

    private static readonly Vector3 ShrunkScale = new(0.01f, 0.01f, 0.01f);

    private bool isHiding;
    private bool needToResetPositionAfterShrinkAnim;
    private Vector2 originalAnncAnchodPos;
    private Vector2 originalChildAnncAnchorPos;

    /// <summary>An offer with a time of its own shrinks into the button that keeps it.</summary>
    public void Hide()
    {
        if (isHiding)
            return;
        // Stays false without a panel; once true, it blocks further calls until the next
        // announcement clears it.
        isHiding = panel.Exists();
        ReleaseBackButton();
        if (panel.OrNull()?.Animator.OrNull() is { } animator)
        {
            if (CanPlayScaleInAnimation() && panel!.MultipleOfferAnnouncementRect.Exists() && GetHomeOfOffers() is { } home)
                UpdateMgr.Inst.StartSequence(GameObject, DoScaleHideAnimToTarget(animator, home));
            else
                AnimatorHelper.PlayAnimation(animator, HIDE_ANIM);
            UpdateMgr.Inst.StartSequence(GameObject, DoResetAnchorAfterHide());
        }
        ScreenTrackingController.TrackUIScreenHidden(GetUIScreenClassNameForAnalytics());
    }

    public void OnClickExit()
    {
        // The flag is set below, so a second click sends no second close event.
        if (!isClickedExit && panel.OrNull()?.cfg is { } cfg)
        {
            ScreenTrackingController.TrackUIScreenHidden(GetUIScreenClassNameForAnalytics());
            UIAnalyticHelper.SendLegacyUIEvent("announcement", "close", cfg.id, attr36: dipsCampaign?.CampaignInstanceId ?? "");
        }
        isClickedExit = true;
        Hide();
    }

    private static GameObject? GetHomeOfOffers() => ThreeOffersPopupButtonController.Inst.OrNull()?.panel.OrNull()
        ?? (VexoHud.Inst.OrNull() is { IsShowing: true } hud ? hud.buyButtonNew.OrNull()?.GameObject : null);

    private IEnumerator DoScaleHideAnimToTarget(Animator animator, GameObject target)
    {
        yield return ShrinkToTarget(target);
        var offers = ThreeOffersPopupButtonController.Inst.OrNull();
        // Tells the two homes apart: the offers button jiggles amid its particles, while the HUD's
        // buy button gets its onClickStarted invoked.
        if (offers?.panel.OrNull() == target)
        {
            offers!.coinParticles.OrNull()?.SetActive(true);
            AnimatorHelper.PlayAnimation(target.GetComponent<Animator>(), "jiggle");
            AnimatorHelper.PlayAnimation(animator, hideScaleAnim);
            yield return ParticleTime;
            offers.OrNull()?.coinParticles.OrNull()?.SetActive(false);
            yield break;
        }
        target.OrNull()?.GetComponent<BetterButton>()?.onClickStarted.Invoke();
        AnimatorHelper.PlayAnimation(animator, hideScaleAnim);
    }

    private IEnumerator ShrinkToTarget(GameObject target)
    {
        var shrinking = panel!.MultipleOfferAnnouncementRect!;
        needToResetPositionAfterShrinkAnim = true;
        (originalAnncAnchodPos, originalChildAnncAnchorPos) =
            (shrinking.AnchoredPosition, panel.MultipleOfferAnnouncementChildRect.OrNull()?.AnchoredPosition ?? Vector2.zero);
        // The target's place in the panel's own space is its offset from the panel, so adding it
        // to the current anchor gives the end point.
        var goal = shrinking.AnchoredPosition + (Vector2)shrinking.InverseTransformPoint(WindowPlace.Over(shrinking, target.Transform));
        for (var elapsed = 0f; elapsed <= ShrinkTime && shrinking.Exists(); elapsed += Clock.Delta)
        {
            var part = elapsed / ShrinkTime;
            // Starts from the current place, not the first one: at 0.25 of 0.5 it covers half of
            // what is left, so the movement grows stronger towards the end.
            shrinking.AnchoredPosition = Vector2.Lerp(shrinking.AnchoredPosition, goal, part);
            shrinking.LocalScale = Vector3.Lerp(shrinking.LocalScale, ShrunkScale, part);
            yield return null;
        }
        // The last frame rarely falls exactly on ShrinkTime, so the end state is set outright.
        if (shrinking.Exists())
            (shrinking.AnchoredPosition, shrinking.LocalScale) = (goal, ShrunkScale);
    }

    private IEnumerator DoResetAnchorAfterHide()
    {
        yield return ResetDelay;
        // A show within the delay has already done the reset; without this check its new panel
        // would be dropped here.
        if (needToResetPositionAfterShrinkAnim)
            ResetAnchorPositionFromShrinkAnimation();
    }

    private void ResetAnchorPositionFromShrinkAnimation()
    {
        needToResetPositionAfterShrinkAnim = false;
        if (panel.Exists() && panel.MultipleOfferAnnouncementRect.Exists())
        {
            panel.MultipleOfferAnnouncementRect.AnchoredPosition = originalAnncAnchodPos;
            panel.MultipleOfferAnnouncementRect.LocalScale = Vector3.one;
            panel.MultipleOfferAnnouncementChildRect.OrNull()?.AnchoredPosition = originalChildAnncAnchorPos;
        }
        else
            HOKU.Error("Null ref in AnnouncementController.ResetAnchorPositionFromShrinkAnimation()", HOKU.Topic.ANNOUNCEMENT);
        panel = null;
    }
}
