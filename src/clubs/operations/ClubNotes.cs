/// <summary>The notes on the club's board. Each change sends all of them, and the answer is the club with its new board.</summary>
internal sealed class ClubNotes(ClubsOperationManager clubs) : ClubOperations(clubs)
{
    private const string Board = "clubs_bulletins_ui";

    /// <summary>
    /// The caller puts the changed note into clubBulletins himself; modifiedClubBulletin only names
    /// it in the analytics event.
    /// </summary>
    public void SaveClubBulletins(string clubId, ClubBulletinModel modifiedClubBulletin, bool isNewBulletin, ClubBulletinModel[] clubBulletins,
        int[] clubBulletinsIndexFromDisplayOrder, Action<ClubModel?, ClubsOperationError?>? handler) =>
        Send(nameof(SaveClubBulletins), clubId, clubBulletins, clubBulletinsIndexFromDisplayOrder, handler, isNewBulletin ? "bulletin_added" : "bulletin_edited", modifiedClubBulletin);

    /// <summary>
    /// The array is sent as it is, so the deleted note must already be gone from it and from the
    /// order.
    /// </summary>
    public void DeleteClubBulletin(string clubId, ClubBulletinModel deletedClubBulletin, ClubBulletinModel[] clubBulletins,
        int[] clubBulletinsIndexFromDisplayOrder, Action<ClubModel?, ClubsOperationError?>? handler) =>
        Send(nameof(DeleteClubBulletin), clubId, clubBulletins, clubBulletinsIndexFromDisplayOrder, handler, "bulletin_deleted", deletedClubBulletin);

    public void UpdateBulletinsDisplayOrder(ClubModel curClub, ClubBulletinModel[] clubBulletins, int[] clubBulletinsIndexFromDisplayOrder,
        int[] prevBulletinsIndexFromDisplayOrder, Action<ClubModel?, ClubsOperationError?>? handler)
    {
        const string action = "bulletins_reordered";
        var reorderId = Guid.NewGuid().ToString();
        var order = clubBulletinsIndexFromDisplayOrder;
        // ToList reads the ids now, before the request, so the events name the notes as they stood
        // then and not as they are once an answer has changed the club.
        var shown = order.Select((_, position) => curClub.GetClubBulletinModel(position, true, false)?.bulletinGuid).ToList();
        Network.UpdateBulletinsAndDisplayOrder(UserId, curClub.clubId, clubBulletins, order, Take(nameof(UpdateBulletinsDisplayOrder), handler, () =>
        {
            for (var position = 0; position < order.Length; position++)
                UIAnalyticHelper.SendLegacyUIEvent(Board, action, shown[position], "", reorderId, position, order[position]);
            // After one event per position comes one for the whole, and reorderId ties them
            // together. An order of [1,0] after [0,1] reports "order_changed" and "2,1". An
            // unchanged order is sent to the server all the same and reports "no_change".
            UIAnalyticHelper.SendLegacyUIEvent(Board, action, order.SequenceEqual(prevBulletinsIndexFromDisplayOrder) ? "no_change" : "order_changed",
                Counted(order), reorderId);
        }));
    }

    public void UpdateAdminBulletins(string clubId, ClubBulletinModel[] adminBulletins, Action<ClubModel?, ClubsOperationError?>? handler) =>
        Network.UpdateAdminBulletins(clubId, adminBulletins, Take(nameof(UpdateAdminBulletins), handler));

    /// <summary>
    /// Reports count places from one: [2,0,1] becomes "3,1,2".
    /// </summary>
    private static string Counted(int[] order) => string.Join(',', order.Select(static place => place + 1));

    private void Send(string operation, string clubId, ClubBulletinModel[] notes, int[] order, Action<ClubModel?, ClubsOperationError?>? handler, string action,
        ClubBulletinModel changed) => Network.UpdateBulletinsAndDisplayOrder(UserId, clubId, notes, order, Take(operation, handler,
            () => UIAnalyticHelper.SendLegacyUIEvent(Board, action, changed.bulletinGuid, Counted(order))));

    /// <summary>An answer without a club calls nobody: the board stays as it is.</summary>
    private Action<ClubModel?, ZOZNetworkError?> Take(string operation, Action<ClubModel?, ClubsOperationError?>? handler, Action? report = null) =>
        (club, error) =>
        {
            if (club == null)
                HOKU.Error(operation + (error == null ? " myClub == null" : $" zozError.code: {error.code} zozError.message: {error.message}"),
                    HOKU.Topic.CLUB_BULLETINS);
            // With an error but no club, Answer passes the error to the handler. Nobody hears only
            // when both are missing. A club that comes together with an error isn't taken.
            if (club != null || error != null)
                Answer(handler, changed =>
                {
                    // Reports go out for good answers only, before the club is stored and before
                    // the handler hears.
                    report?.Invoke();
                    SyncRemoteClub(changed);
                })(club, error);
        };
}
