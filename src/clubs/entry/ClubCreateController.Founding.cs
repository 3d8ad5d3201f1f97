public partial class ClubCreateController
{
    /// <summary>Until the server has answered, further taps found nothing.</summary>
    private bool isFounding;

    /// <summary>Wired to the button that founds the club.</summary>
    public void CreateButtonClicked()
    {
        if (isFounding)
            return;
        if (managed == null)
            UIAnalyticHelper.SendLegacyUIEvent(Report, "create_clicked", "");
        if (WhatIsMissing() is { } message)
        {
            Dialogs.Alert(ClubsText.GENERAL_CLUB_ERROR_TITLE, message);
            return;
        }
        isFounding = true;
        var island = Math.Clamp(curIdx + 1, 1, Math.Max(canPlayIslands.Length, 1));
        var (name, type) = (nameInputField!.Text.Trim(), (ClubType)clubTypeCurIdx);
        if (managed is { } club)
        {
            SaveChanges(club, island, type);
            return;
        }
        ClubsOperationManager.Inst.CreateClub(name, mottoInputField!.Text.Trim(), iconId, island, type, (founded, error) =>
        {
            isFounding = false;
            if (founded == null)
                Refuse(error!, name, island);
            else
                Celebrate(founded, name, island, type);
        });
    }

    /// <summary>Letters that cannot be drawn become question marks while the player types.</summary>
    private static void Check(InputField field, GameObject good, int least, string[] words)
    {
        var font = field.TextLabel?.Font;
        var text = string.Concat(field.Text.EnumerateRunes().Select(rune => font?.CanDraw(rune.Value) == false ? "?" : rune.ToString()));
        if (text != field.Text)
        {
            field.Text = text;
            return;
        }
        good.SetActive(text.Trim().Length >= Math.Max(least, 1) && !BadWordManager.Contains(text, words));
    }

    private static string Fill(string key, object value) => string.Format(Text.Inst.TranslateIfContains(key), value);

    private static string? FindBadWords(string text, string[] sources, string single, string plural) => BadWordManager.GetAll(text, sources) switch
    {
        [] => null,
        [var word] => Fill(single, word),
        var words => Fill(plural, string.Join(',', words)),
    };

    /// <summary>The first thing that keeps the club from being founded.</summary>
    private string? WhatIsMissing()
    {
        var (name, motto, cfg) = (nameInputField!.Text, mottoInputField!.Text, ClubsCfg.Inst!);
        if (string.IsNullOrWhiteSpace(name) || string.IsNullOrWhiteSpace(motto))
            return ClubsText.CREATE_MISSING_INFO;
        if (name.Trim().Length < cfg.clubNameMinLength)
            return Fill(ClubsText.CLUB_CREATION_NAME_SHORT, cfg.clubNameMinLength);
        if (motto.Trim().Length < cfg.clubMottoMinLength)
            return Fill(ClubsText.CLUB_CREATION_MOTTO_SHORT, cfg.clubMottoMinLength);
        return FindBadWords(name, CustomWordFilters.clubName, ClubsText.CLUB_NAME_BAD_WORD_SINGLE, ClubsText.CLUB_NAME_BAD_WORD_PLURAL)
            ?? FindBadWords(motto, CustomWordFilters.clubMotto, ClubsText.CLUB_MOTTO_BAD_WORD_SINGLE, ClubsText.CLUB_MOTTO_BAD_WORD_PLURAL)
            ?? (managed != null || PlayerData.GetPlayerData().GetCoins() > cfg.costToCreateClub ? null : ClubsText.CREATE_NOT_ENOUGH_COINS);
    }

    private static void Refuse(ClubsOperationError error, string name, int island)
    {
        if (error.code is ZOZNetworkError.MISS_PARA or ZOZNetworkError.WRONG_CMD)
            HOKU.Error("creating club error", HOKU.Topic.CLUBS, "error = " + error);
        if (error.code == ZOZNetworkError.AUTH_FAIL)
            error.alertMessage = ClubsText.MEMBER_ALREADY_JOINED;
        Dialogs.Alert(error.alertTitle, error.alertMessage);
        UIAnalyticHelper.SendLegacyUIEvent(Report, "create_failed", name, error.code, "", island);
    }

    private void Celebrate(ClubModel club, string name, int island, ClubType type)
    {
        Jukebox.InstNoCreate?.PlaySFX("SFX_perfectGame", 1);
        Services.Of<IPlayerDataWrapper>().ChangeCoins(new ClubCreateTokenAdjustment(-ClubsCfg.Inst!.costToCreateClub, "club_create", club.clubId));
        UIAnalyticHelper.SendLegacyUIEvent(Report, "create_success", name, "", "", island, 0, type.ToString());
        if (this.Exists())
            Hide();
        ClubArrival.Lead(ClubMainScreenEntranceSource.ClubCreation, ClubsText.CREATE_CLUB_SUCCESS_MSG);
    }
}
