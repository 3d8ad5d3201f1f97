/*
 * Fills the chest panel with a gift box's name, its range of cards and its highest worth, then has
 * the shared Display place it beside the caller. Without a gift box the labels keep their text and
 * the bubble still opens.
 */
using System.Globalization;

/// <summary>What a chest may hold.</summary>
public partial class InfoBubbleUIController
{
    public GameObject chestInfoObj = null!;
    public Label chestNameTextField = null!;
    public Label chestRwdCardsTextField = null!;
    public Label chestTotalValTextField = null!;

    public void DisplayInfoChestBubble(Transform caller, GiftBoxCfg? giftbox, Vector3 offset, anchorPoints anchor, RectTransform? reference, string newLayer)
    {
        if (giftbox != null)
        {
            var (least, most) = (giftbox.TotalAmountMin, giftbox.TotalAmountMax);
            chestNameTextField.Text = GiftBoxDBCfg.Inst!.GetGiftBoxNameById(giftbox.giftboxId) ?? "";
            // Equal bounds of 5 give "x5", while 3 and 8 give "x3 - 8".
            chestRwdCardsTextField.Text = least == most ? $"x{least}" : $"x{least} - {most}";
            // The translated text serves as the format string, so each translation needs {0} where
            // the worth should stand.
            chestTotalValTextField.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("chest_worth_up_to"), giftbox.maxValue);
        }
        Display(chestInfoObj, caller, offset, anchor, reference, newLayer, null);
    }
}
