/// <summary>What the club's leaders may do with its notes.</summary>
public partial class ClubBulletinUIController
{
    /// <summary>Wired to the close button. An order that wasn't saved is given up.</summary>
    public void OnExitButtonClicked()
    {
        Report("close_note");
        if (isReorderActive)
            club!.CancelBulletinReorder();
        DropUnwritten();
        Hide();
    }

    /// <summary>Wired to its button, as the next two.</summary>
    public void OnAddBulletinButtonClicked()
    {
        Report("add_note", static (chat, club) => chat.SendAddNote(club));
        club!.AddNewClubBulletin();
        edited = club.GetClubBulletinModel(0, false, false);
        ShowNotes();
    }

    public void OnReorderOrCancelButtonClicked()
    {
        Report("rearrange_note", static (chat, club) => chat.SendRearrangeNote(club));
        if (isReorderActive)
            club!.CancelBulletinReorder();
        isReorderActive = !isReorderActive;
        if (isReorderActive)
        {
            club!.ResizeAndInitBulletinIndexFromDisplayOrder();
            club.ResizeAndInitPreviousBulletinIndexFromDisplayOrder();
        }
        ShowNotes();
    }

    public void OnSaveReorderButtonClicked()
    {
        (isReorderActive, isSending) = (false, true);
        ShowNotes();
        var board = club!;
        board.SaveBulletinReorder((_, error) =>
        {
            if (error != null)
                board.CancelBulletinReorder();
            TakeAnswer(error);
        });
    }

    internal void Move(ClubBulletinModel note, bool towardsStart)
    {
        club!.MoveBulletinPlacement(note, towardsStart);
        ShowNotes();
    }

    internal void Edit(ClubBulletinModel note)
    {
        Report("edit_note", (chat, club) => chat.SendEditNote(club, note.bulletinMessage), note.bulletinMessage);
        edited = note;
        ShowNotes();
    }

    internal void CancelEdit()
    {
        DropUnwritten();
        edited = null;
        ShowNotes();
    }

    internal void Save(ClubBulletinModel note, string text)
    {
        var (board, before) = (club!, new ClubBulletinModel(note));
        if (ClubBulletinModel.IsEmptyMessageString(text))
        {
            Dialogs.Alert("label_alert_error_news_title", "label_empty_news_message");
            return;
        }
        var decent = BadWordManager.ReplaceAll(text, CustomWordFilters.chat);
        if (text == before.bulletinMessage || decent == before.bulletinMessage)
        {
            CancelEdit();
            return;
        }
        note.bulletinMessage = decent;
        var isNew = ClubBulletinModel.IsEmptyMessageString(before.bulletinMessage);
        note.UpdatePlayerData(isNew);
        (edited, isSending) = (null, true);
        ShowNotes();
        board.SaveClubBulletins(note, (_, error) =>
        {
            if (error != null)
            {
                // What the club didn't take doesn't stay on the board, nor go out with the next note.
                note.CopyFrom(before);
                board.DropNewClubBulletin(note);
            }
            TakeAnswer(error, () => EditAgain(note, isNew, text));
        });
    }

    /// <summary>The question is an alert: any other would wait until the board is closed.</summary>
    internal void Delete(ClubBulletinModel note) => Dialogs.Confirm("label_confirm_delete_news_title", "label_confirm_delete_news_message", "Yes", "No", isSure =>
    {
        if (!isSure || !papers.TryGetValue(note.bulletinGuid, out var paper))
            return;
        Report("delete_note", (chat, club) => chat.SendDeleteNote(club, note.bulletinMessage), note.bulletinMessage);
        isSending = true;
        ShowNotes();
        paper.GameObject.SetActive(false);
        club!.DeleteClubBulletin(note, (_, error) => TakeAnswer(error));
    }, type_: DialogType.ALERT);

    /// <summary>Another leader may have changed the board meanwhile.</summary>
    private void EditAgain(ClubBulletinModel note, bool isNew, string text)
    {
        if (isNew)
            club!.SetNewClubBulletin(note);
        else if (!club!.ContainsClubBulletin(note))
        {
            GiveUp("label_deleted_news_edit");
            return;
        }
        Edit(note);
        papers[note.bulletinGuid].Retype(text);
    }

    /// <summary>The next change may follow. After an error the board is as it was before: says what went wrong, and then goes on, unless it was closed.</summary>
    private void TakeAnswer(ClubsOperationError? error, Action? next = null)
    {
        isSending = false;
        if (!this.Exists())
            return;
        if (IsShowing)
            ShowNotes();
        if (error == null)
            return;
        if (error.code != ZOZNetworkError.AUTH_FAIL)
            Tell();
        else
            // Whom the club has let go hears that instead.
            clubs.GetClubByUserId(UserId, (found, _) =>
            {
                if (found != null && this.Exists())
                    Tell();
            }, true);

        void Tell() => Dialogs.Alert(error.alertTitle, error.alertMessage, "OK", () =>
        {
            if (IsShowing && club != null)
                next?.Invoke();
        });
    }

    private void DropUnwritten()
    {
        if (edited != null && ClubBulletinModel.IsEmptyMessageString(edited.bulletinMessage))
            club!.DeleteClubBulletin(edited, null);
    }

    /// <summary>The newer chat tells of its notes in its own way, and not of the way out.</summary>
    private void Report(string action, Action<IChatV2Analytics, string?>? tellOfNewerChat = null, string? text = null)
    {
        if (Services.Of<IChatV2CfgDBWrapper>().DataLoaded)
            tellOfNewerChat?.Invoke(Services.Of<IChatV2Analytics>(), club?.clubId);
        else
            UIAnalyticHelper.SendLegacyUIEvent("clubs_chat", action, text, "", club?.clubId, value_varchar6: "v1");
    }
}
