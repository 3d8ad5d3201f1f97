using System.Collections;

/// <summary>What the slot shows.</summary>
public partial class PowerUp
{
    private static bool UndoBoostersOnPreGameEnabledV2() =>
        InventoryCfgDb.Inst is { UndoBoostersOnPreGameEnabledV2: true } && LorvanePreGame.Inst is { preGameImprovement: true } screen && screen.Exists();

    public void SetQuestionButtonToPurchased(bool purchased)
    {
        var isNew = ShowLayout();
        if (isNew)
        {
            checkButtonGONew?.SetActive(purchased);
            glowGo?.SetActive(purchased);
            return;
        }
        questionButtonGO?.SetActive(!purchased);
        checkButtonGO?.SetActive(purchased);
    }

    public void UpdateBoosterCounter()
    {
        var isNew = ShowLayout();
        var count = StoreInventory.Inst.GetBoosterCount(InventoryName);
        (isNew ? counterBadgeGONew : counterBadgeGO)?.SetActive(count > 0);
        (isNew ? counterTextNew : counterText)?.Text = count.ToString();
        plusGo?.SetActive(count < 1 && isNew);
        onPowerUpCounterUpdate?.Invoke(true);
    }

    /// <summary>On the first islands, some boosters are not to be seen yet.</summary>
    public void SetBoosterShowStateForNewOnboardingFlow(bool flag)
    {
        var isNew = UndoBoostersOnPreGameEnabledV2();
        powerUpIcon?.Enabled = flag;
        (isNew ? counterBadgeGONew : counterBadgeGO)?.SetActive(flag);
        plusGo?.SetActive(flag && isNew);
        (isNew && checkButtonGONew.Exists() ? checkButtonGONew : checkButtonGO)?.SetActive(flag);
        if (!flag)
            glowGo?.SetActive(false);
    }

    public void EnableIcon(Sprite? sprite)
    {
        if (powerUpIcon.Exists() && sprite != null)
            powerUpIcon.Sprite = sprite;
    }

    public void ShowInfoBubble()
    {
        if (LorvaneUpsellPowerDialog.Inst is not { } texts || GetPowerUpIndex(type) is not (>= 0 and var index) || index >= texts.powerTitles.Length)
            return;
        InfoBubbleUIController.Inst.OrNull()?.DisplayPreGameInfoBubble(Transform, texts.powerTitles[index], texts.powerDescription[index]);
    }

    public void RunShowCheckButton()
    {
        waitToTurnOffCoroutine?.Stop();
        waitToTurnOffCoroutine = UpdateMgr.Inst.StartSequence(GameObject, WaitToTurnOffCheckButton());
    }

    private IEnumerator WaitToTurnOffCheckButton()
    {
        yield return checkSignShowTime;
        foreach (var mark in (GameObject?[])[checkButtonGO, checkButtonGONew, glowGo])
            mark?.SetActive(false);
    }

    private bool ShowLayout()
    {
        var isNew = UndoBoostersOnPreGameEnabledV2();
        oldSelectionGrp?.SetActive(!isNew);
        newSelectionGrp?.SetActive(isNew);
        return isNew;
    }

    private void ShowIcon(PowerUpType booster)
    {
        if (booster == PowerUpType.None)
            return;
        var index = GetPowerUpIndex(booster);
        if (index >= 0 && index < icons.Length)
            EnableIcon(icons[index]);
        if (LorvaneUpsellPowerDialog.Inst is not { } offer || !offer.Exists() || index < 0)
            return;
        if (index < offer.powerTitles.Length)
            titleText?.Text = Text.Inst.TranslateIfContains(offer.powerTitles[index]);
        if (index < offer.powerTokenPrices.Length)
            priceText?.Text = PriceHelper.AbbreviatePrice(offer.powerTokenPrices[index]);
    }
}
