/*
 * Draws the gift in one of three states, worked out from two flags: page not yet full, full but
 * still wrapped, and opened. Both ways of initializing set up the inner portrait first and then go
 * through Show, which stores the flags and picks text, animation and visibility from them. Title,
 * status and progress are read straight from the portrait. A click on a full, wrapped gift starts
 * DoUnlockShow, which plays the opening and then sets the portrait up again, using the goal id
 * that Show has stored.
 */
using System.Collections;

/// <summary>The gift for a full page: a portrait that stays wrapped until its owner opens it.</summary>
public class CollectionGiftItem : CollectionItem
{
    public PortraitItem? portrait;
    public Animator? revealAnimator;
    public Label? giftText;
    public BetterButton? button;

    private string collectionGoalId = "";
    private bool isComplete;
    private bool isUnlocked;

    public override string? ImageId => portrait!.ImageId;

    public override string Title => portrait!.Title;

    public override string Description => portrait!.Description;

    public override string Status => portrait!.Status;

    public override float PercentComplete => portrait!.PercentComplete;

    /// <summary>
    /// A full page whose gift is still wrapped counts as not complete, so the album doesn't offer
    /// to wear the portrait before it is opened.
    /// </summary>
    public override bool IsComplete => isComplete && isUnlocked;

    public override Sprite? Sprite => portrait!.Sprite;

    public void Initialize(CollectionData collData, bool buttonDisabled)
    {
        portrait!.Initialize(collData.goalId, false, buttonDisabled);
        Show(collData, buttonDisabled, collData.IsComplete(), collData.IsUnlocked(), "portrait_gift_locked");
    }

    public void InitializeForOtherPlayer(CollectionData collData, bool buttonDisabled, bool isComplete)
    {
        portrait!.InitializeForOtherPlayer(collData.goalId, false, buttonDisabled, isComplete);
        // Somebody else's gift is passed as unlocked, so a complete one appears opened at once and
        // OnClick has nothing to do.
        Show(collData, buttonDisabled, isComplete, true, "portrait_gift_not_yet_unlocked");
    }

    public override void SetSelected(bool isSelected) => portrait!.SetSelected(isSelected);

    /// <summary>Wired to the button.</summary>
    public void OnClick()
    {
        if (isComplete && !isUnlocked)
            UpdateMgr.Inst.StartSequence(GameObject, DoUnlockShow());
    }

    private void Show(CollectionData collection, bool buttonDisabled, bool complete, bool unlocked, string waiting)
    {
        (collectionGoalId, isComplete, isUnlocked) = (collection.goalId, complete, unlocked);
        portrait!.GameObject.SetActive(IsComplete);
        giftText!.GameObject.SetActive(!IsComplete);
        giftText.Text = Text.Inst.TranslateIfContains(complete ? "portrait_gift_unlocked" : waiting);
        revealAnimator!.Play(IsComplete ? "Complete_idle" : complete ? "Locked_bouncing" : "Locked_idle");
        button!.Enabled = !buttonDisabled;
    }

    private IEnumerator DoUnlockShow()
    {
        // Set before the animation starts, so that a second click while it plays fails the test in
        // OnClick and doesn't start another opening.
        isUnlocked = true;
        revealAnimator!.Play("complete");
        while (revealAnimator.Exists() && !AnimatorHelper.IsAnimationStatePlaying(revealAnimator, "Complete_idle"))
            yield return null;
        giftText!.GameObject.SetActive(false);
        portrait!.GameObject.SetActive(true);
        portrait.Initialize(collectionGoalId, true, false);
        portrait.MarkAsViewedOnPage();
        PortraitCollectionUIController.Inst?.SelectPortraitItem(portrait);
        UIAnalyticHelper.SendLegacyUIEvent("portrait", "collection_gift_clicked", collectionGoalId);
    }
}
