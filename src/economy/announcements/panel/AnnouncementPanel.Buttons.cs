/*
 * Sets up the up to three buttons of an announcement panel and changes their look later on.
 * InitializeButtons decides whether the row shows at all, sets up each button through
 * InitializeButton and then spaces those that are active. A button's label comes from its own
 * text, a quest title or the price of its offer, and a price still unknown is filled in later by a
 * coroutine. The setters share one index from 0 to 2 across objects, images and labels.
 */
using System.Collections;

public partial class AnnouncementPanel
{
    private const float SpacingCenter = 126;
    private const float SpacingTwoButtons = 238;
    private const float SpacingBesideMoku = 54;
    private const int PaddingBesideMoku = 56;
    private const float SpacerForThree = 312;
    private const float PriceCheck = 0.1f;

    /// <summary>
    /// Built anew on each read, so it follows the fields; the order must match ButtonImages and
    /// ButtonLabels.
    /// </summary>
    private GameObject?[] ButtonObjects => [buttonOneObj, buttonTwoObj, buttonThreeObj];

    private Image?[] ButtonImages => [btnOneImage, btnTwoImage, btnThreeImage];

    private Label?[] ButtonLabels => [buttonText, buttonTwoText, buttonThreeText];

    public void SetButtonColor(int buttonIndex, string color)
    {
        if (GetButtonSpriteForColor(color) is { } sprite && ButtonImages[buttonIndex].OrNull() is { } face)
            face.Sprite = sprite;
    }

    public void SetButtonInteractableState(int buttonIndex, bool isInteractable)
    {
        // A button already in the wanted state is left alone, label material included. Inactive
        // children are searched too, so a hidden button can be set.
        if (ButtonObjects[buttonIndex].OrNull()?.GetComponentInChildren<BetterButton>(true) is not { } button || button.Interactable == isInteractable)
            return;
        button.Interactable = isInteractable;
        var material = isInteractable ? enabledTmproButtonFont : disabledTmproButtonFont;
        if (material.Exists() && ButtonLabels[buttonIndex].OrNull() is { } label)
            label.Material = material;
    }

    public void SetButtonVisibleState(int buttonIndex, bool isVisible)
    {
        // Works on the alpha instead of SetActive, so a hidden button keeps its place in the row
        // and the others don't move. A missing button ends in the error as well.
        if (ButtonObjects[buttonIndex].OrNull()?.GetComponent<CanvasGroup>() is { } group)
            group.Alpha = isVisible ? 1 : 0;
        else
            HOKU.Error("Code trying to hide an announcement button but not canvas group on it", HOKU.Topic.ANNOUNCEMENT);
    }

    public void SetButtonShineState(int buttonIndex, bool isShineEnabled)
    {
        // Panels may have fewer shine objects than buttons; an index past the end does nothing.
        if (buttonIndex < ButtonShineObjects.Length)
            ButtonShineObjects[buttonIndex].SetActive(isShineEnabled);
    }

    public void TurnOffExitButton()
    {
        foreach (var button in new[] { exitBtnObj, exitBtnOneObj, exitBtnTwoObj, exitBtnThreeObj })
            button.OrNull()?.SetActive(false);
    }

    /// <summary>
    /// The names and the sprites must stand in the same order. For an unknown name IndexOf gives
    /// -1, ElementAtOrDefault then gives null, and SetButtonColor keeps the old sprite.
    /// </summary>
    private Sprite? GetButtonSpriteForColor(string color) => buttonColors.ElementAtOrDefault(Array.IndexOf(ButtonColorNames, color));

    private void SetButtonObjActive(bool isActive)
    {
        // On an event center card the row's state is left as it is, so InitializeButtons reads
        // ActiveSelf afterwards rather than relying on its own condition.
        if (!onEventCenterCard)
            buttonObj.OrNull()?.SetActive(isActive);
    }

    private void InitializeButtons(AnnouncementCfg announcement)
    {
        if (!buttonObj.Exists())
            return;
        // With a NotInitializedInfo the row is not switched here, and the buttons below are set up
        // even while it is inactive.
        if (!NotInitializedInfo.Exists())
            SetButtonObjActive(announcement.isShowButton || announcement.specialOfferGroupId != "" || announcement.callForActionText != ""
                || announcement.IsExpandedOfferButtonCfgSet());
        if (!buttonObj.ActiveSelf && !NotInitializedInfo.Exists())
            return;
        // Without a button of its own, the announcement is the button.
        InitializeButton(0, announcement.ButtonOneCfg ?? new AnncButtonCfg
        {
            specialOfferGroupId = announcement.specialOfferGroupId, rewardId = announcement.rewardId, btnActionCommand = announcement.btnCommand,
            btnActionText = announcement.callForActionText,
        });
        if (InitializeButton(1, announcement.ButtonTwoCfg))
            buttonSpacingLayoutGroup.OrNull()?.PreferredWidth = 0;
        // Must follow the second button: with three shown, the width of 312 replaces the 0 set
        // just before. With one button neither runs and the spacer keeps its width.
        if (InitializeButton(2, announcement.ButtonThreeCfg))
            buttonSpacingLayoutGroup.OrNull()?.PreferredWidth = SpacerForThree;
        // Comes last, since the layout counts the buttons that the calls above have made active.
        if (!DisableDefaultButtonLayoutSettings)
            InitButtonLayout(announcement.isShowMoku);
    }

    /// <summary>A button that does nothing is not there.</summary>
    private bool InitializeButton(int index, AnncButtonCfg? button)
    {
        if (!ButtonObjects[index].Exists())
            return false;
        // Any one of offer, reward or command is enough. The result tells the caller whether the
        // button is shown.
        var isShown = button != null && (button.specialOfferGroupId != "" || button.rewardId != "" || button.btnActionCommand != "");
        ButtonObjects[index]!.SetActive(isShown);
        if (!isShown)
            return false;
        // Enables a button that was left disabled, for instance by the lock of a waterfall step.
        SetButtonInteractableState(index, true);
        // A text of its own wins over the price, so an offer with the text "Buy" shows "Buy". A
        // button with neither offer nor text takes the title of the quest its command begins.
        if (button!.specialOfferGroupId != "" && button.btnActionText == "")
            InitializeButtonPriceText(index, button.specialOfferGroupId);
        else
            DrawButtonText(index, button.btnActionText != "" ? Text.Inst.TranslateIfContains(button.btnActionText) : QuestOf(button)?.GetTitleText());
        SetButtonColor(index, button.btnColor == "" ? DEFAULT_BUTTON_COLOR : button.btnColor);
        return true;
    }

    /// <summary>What the button begins says itself what it asks for.</summary>
    private static GoalSpecialEventData? QuestOf(AnncButtonCfg button) =>
        GoalDataDB.Inst?.TryGetSpecialEventGoal(AnnouncementCfg.GetGoalIdFromButtonCommand(button.btnActionCommand));

    private void DrawButtonText(int index, string? text) => InlinePicText.DrawLocalizedText(ButtonLabels[index], text);

    private void InitializeButtonPriceText(int index, string specialOfferGroupId)
    {
        // Tested before the lookup, because the free offer needs no product group and no price.
        if (specialOfferGroupId == FREE_OFFER_ID)
        {
            DrawButtonText(index, Text.Inst.TranslateIfContains("free"));
            return;
        }
        // With an unknown group the label keeps whatever it showed before.
        if (SpecialOfferProductGroups.Inst.GetProductGroupById(specialOfferGroupId) is not { } group)
        {
            HOKU.Warn("AnnouncementPanel.InitializePanel: null specialOfferProduct", HOKU.Topic.ANNOUNCEMENT);
            return;
        }
        // Shows the default price for the time being and asks for the real one, which the sequence
        // below then draws. If the price is already there, the sequence draws it without waiting.
        if (!group.UpdatedPriceText())
        {
            DrawButtonText(index, group.defaultPriceText);
            group.UpdatePrice();
        }
        UpdateMgr.Inst.StartSequence(DoUpdatePrice(index, group));
    }

    /// <summary>By then the panel may sell something else.</summary>
    private IEnumerator DoUpdatePrice(int index, SpecialOfferProductGroup group)
    {
        // Remembers which announcement the price is for, so that a late price isn't drawn over the
        // label of another one.
        var announcement = _cfg;
        // Asks again after each pause of PriceCheck for as long as the price is missing.
        while (!group.UpdatedPriceText())
            yield return PriceCheck;
        if (announcement == _cfg)
            DrawButtonText(index, AnnouncementButtonPriceTextHelper.Format(group.GetPriceText()));
    }

    private void InitButtonLayout(bool isMokuShown)
    {
        if (buttonObj!.GetComponent<HorizontalLayoutGroup>() is not { } row)
            return;
        row.ChildAlignment = Alignment.MiddleCenter;
        var (isTwoShown, isThreeShown) = (buttonTwoObj is { ActiveSelf: true }, buttonThreeObj is { ActiveSelf: true });
        // Leaves padding and spacing alone unless the buttons are filled from the left: just the
        // first, the first two, or all three.
        if (buttonOneObj is not { ActiveSelf: true } || isThreeShown && !isTwoShown)
            return;
        var isBesideMoku = isThreeShown && isMokuShown;
        // Set in both cases, so a panel used again without Moku loses the 56 from before.
        row.Padding = row.Padding with { Right = isBesideMoku ? PaddingBesideMoku : 0 };
        // Three buttons beside Moku go to the right with a spacing of 54, whatever
        // keepDefaultButtonSpacing says. Otherwise two buttons get 238, and one or three get 126.
        if (isBesideMoku)
            (row.Spacing, row.ChildAlignment) = (SpacingBesideMoku, Alignment.MiddleRight);
        else if (!keepDefaultButtonSpacing)
            row.Spacing = isTwoShown && !isThreeShown ? SpacingTwoButtons : SpacingCenter;
    }
}
