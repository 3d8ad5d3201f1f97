/*
 * Puts the price of an offer on a button. SetPriceTextOnButtonView writes what is known at once
 * and, if the store's price is missing, starts a sequence that replaces the default text later.
 */
using System.Collections;
using System.Globalization;

public interface IAnnouncementButtonView
{
    void SetButtonText(string? text);
}

public interface IAnnouncementPanelViewHider
{
    void Hide();
}

public interface IAnnouncementButtonPriceTextHelper
{
    void SetPriceTextOnButtonView(string specialOfferGroupId);
}

/// <summary>Writes a price on a button: the usual one first, and the store's as soon as it is known.</summary>
public sealed class AnnouncementButtonPriceTextHelper(IAnnouncementButtonView announcementButtonView,
    IAnnouncementPanelViewHider announcementPanelViewHider, ITextWrapper textWrapper, IUpdateMgrService updateMgrService)
    : IAnnouncementButtonPriceTextHelper
{
    private const float PriceCheck = 0.1f;

    private CoroutineHandle? priceOnItsWay;

    /// <summary>
    /// "1200" becomes "1,200" or what the current culture makes of it; "$4.99" is no whole number
    /// and is returned unchanged, as is null.
    /// </summary>
    public static string? Format(string? price) => int.TryParse(price, CultureInfo.InvariantCulture, out var number) ? $"{number:n0}" : price;

    public void SetPriceTextOnButtonView(string specialOfferGroupId)
    {
        // An earlier wait must end first, or it would later write the former offer's price over
        // this one.
        priceOnItsWay?.Stop();
        announcementButtonView.SetButtonText(GetButtonPriceText(specialOfferGroupId));
    }

    private string? GetButtonPriceText(string specialOfferGroupId)
    {
        // Tested before the lookup, since an id without a group hides the panel.
        if (specialOfferGroupId == AnnouncementPanel.FREE_OFFER_ID)
            return textWrapper.TranslateIfContains("free", []);
        if (SpecialOfferProductGroups.Inst.GetProductGroupById(specialOfferGroupId) is not { } group)
        {
            announcementPanelViewHider.Hide();
            HOKU.Error("AnnouncementButtonPriceTextHelper::GetButtonPriceText - SpecialOfferProductGroup is null, specialOfferGroupId = [info1]",
                HOKU.Topic.ANNOUNCEMENT, specialOfferGroupId);
            return "";
        }
        // UpdatePrice may supply the price at once, so it is checked again before a wait is
        // started.
        if (!group.UpdatedPriceText())
            group.UpdatePrice();
        if (group.UpdatedPriceText())
            return Format(group.GetPriceText());
        priceOnItsWay = updateMgrService.StartSequence(DoShowPrice(group));
        return group.defaultPriceText;
    }

    private IEnumerator DoShowPrice(SpecialOfferProductGroup group)
    {
        // Looks again after each PriceCheck until the price is there or a new call stops the
        // sequence.
        while (!group.UpdatedPriceText())
            yield return PriceCheck;
        announcementButtonView.SetButtonText(Format(group.GetPriceText()));
    }
}
