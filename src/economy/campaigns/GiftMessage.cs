/// <summary>Tells what a campaign gave.</summary>
internal static class GiftMessage
{
    public static void Show(IEnumerable<IRewardItem> rewards)
    {
        var lines = rewards.Select(static reward => reward.DisplayText(useIcon: true, useItemName: true))
            .Prepend(Text.Inst.TranslateIfContains("expanded_offer_freeItem_msg"));
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(Text.Inst.TranslateIfContains("expanded_offer_freeItem_title"),
            string.Join('\n', lines), Text.Inst.TranslateIfContains("ok"));
    }
}
