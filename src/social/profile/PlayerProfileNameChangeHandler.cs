/// <summary>Takes the player's new name: it must be decent, and from the second one on it costs coins.</summary>
public partial class PlayerProfileNameChangeHandler(IGenericDialogManager genericDialogManager, PlayerData playerData)
{
    /// <param name="wasCanceled">The player has taken back what he typed.</param>
    public void EditPlayerName(InputField inputField, bool wasCanceled)
    {
        if (wasCanceled)
            return;
        inputField.SetTextWithoutNotice(WrittenByPlayersAttribute.Plain(inputField.Text).Trim());
        if (string.IsNullOrWhiteSpace(Readable(inputField)) || BadWordManager.Contains(inputField.Text, CustomWordFilters.playerName))
        {
            genericDialogManager.Alert("change_name", "invalid_name");
            ShowCurrentName(inputField);
            return;
        }
        PromptForFreeOrCostOfChange(inputField);
    }

    /// <summary>What others will see of the name: letters that cannot be drawn don't make one.</summary>
    private static string Readable(InputField inputField)
    {
        var font = inputField.TextLabel?.Font;
        return string.Concat(inputField.Text.EnumerateRunes().Where(rune => font?.CanDraw(rune.Value) != false));
    }

    private void PromptForFreeOrCostOfChange(InputField inputField)
    {
        if (inputField.Text == playerData.playerName || LorvaneGlobals.Inst?.nameChangeCfg is not { } config || config.NextFor(playerData) is not { } entry)
            return;
        var name = inputField.Text;
        var message = Text.Inst.TranslateIfContains(entry.msg);
        if (playerData.nameChangeCount != 0)
            message += $"\n[[tok]] {entry.cost}";
        genericDialogManager.Confirm(config.profilePageTitle, message, "ok", "cancel", isSure =>
        {
            if (isSure && playerData.GetCoins() - entry.cost >= 1)
            {
                Change(name, entry.cost, inputField);
                return;
            }
            if (isSure)
                genericDialogManager.Alert(config.profilePageTitle, "insufficient_coins");
            if (isSure || !string.IsNullOrEmpty(playerData.playerName))
                ShowCurrentName(inputField);
        }, isMessageTranslated: true);
    }

    /// <summary>Only a name that the server has taken costs anything.</summary>
    private void Change(string name, long cost, InputField inputField)
    {
        var old = playerData.playerName ?? "";
        playerData.SavePlayerName(name, result =>
        {
            if (result != PlayerNetwork.Result.SUCCESS)
            {
                // It would reach the server with the next save, at no cost.
                playerData.playerName = old;
                playerData.Save();
                ShowCurrentName(inputField);
                genericDialogManager.Alert("error", "fc_change_failed");
                return;
            }
            playerData.ChangeCoins(new StandardTokenAdjustment(-cost, "player_profile"), true, true, true, false, false);
            UIAnalyticHelper.SendLegacyUIEvent("player_profile", "change_name", old, name);
            GoalChangeNameData.ReportProgress();
        });
    }

    private void ShowCurrentName(InputField inputField) => inputField.OrNull()?.SetTextWithoutNotice(playerData.playerName ?? "");
}
