/// <summary>Lists what the player has got.</summary>
internal static class GiftMessage
{
    public static void Show(IEnumerable<IRewardItem> rewards) => Show(rewards, "expanded_offer_freeItem_title", "expanded_offer_freeItem_msg");

    public static void ShowBought(IEnumerable<IRewardItem> rewards) => Show(rewards, "expanded_offer_purchase_title", "expanded_offer_purchase_msg");

    private static void Show(IEnumerable<IRewardItem> rewards, string title, string message)
    {
        var lines = rewards.Select(static reward => reward.DisplayText(useIcon: true, useItemName: true)).Prepend(Text.Inst.TranslateIfContains(message));
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(Text.Inst.TranslateIfContains(title), string.Join('\n', lines),
            Text.Inst.TranslateIfContains("ok"));
    }
}
