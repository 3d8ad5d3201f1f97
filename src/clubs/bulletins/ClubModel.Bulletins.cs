/// <summary>
/// The club's notes. All lists count them the same way: first the one that is being written here, then the game's own, then the club's in the
/// order that its leaders gave them.
/// </summary>
public partial class ClubModel
{
    public ClubBulletinModel[]? adminBulletins;
    /// <summary>
    /// In stored order, which needn't be the order shown. Every index in bulletinOrder points into
    /// this array.
    /// </summary>
    public ClubBulletinModel[]? clubBulletins;

    /// <summary>
    /// Maps a shown place to a stored index: [2, 0, 1] shows the third stored note first. Previous
    /// keeps the order from which a rearrangement began.
    /// </summary>
    private readonly DisplayOrder bulletinOrder = new();
    /// <summary>
    /// At most one, known only here until it is saved.
    /// </summary>
    private ClubBulletinModel? newBulletinToAdd;

    public int[]? clubBulletinIndexFromDisplayOrder
    {
        get => bulletinOrder.Current;
        set => bulletinOrder.Current = value;
    }

    public int GetNewBulletinsToAddLength() => newBulletinToAdd == null ? 0 : 1;

    public int GetAdminBulletinsLength() => adminBulletins?.Length ?? 0;

    public int GetClubBulletinsLength() => clubBulletins?.Length ?? 0;

    /// <summary>
    /// Also the place in the whole list at which the club's own notes begin.
    /// </summary>
    public int GetNonClubBulletinsLength() => GetNewBulletinsToAddLength() + GetAdminBulletinsLength();

    public int GetTotalBulletinsLength() => GetNonClubBulletinsLength() + GetClubBulletinsLength();

    /// <summary>
    /// −1 means that there is no order at all, unlike 0 for an empty one.
    /// </summary>
    public int GetClubBulletinDisplayOrderLength() => bulletinOrder.Current?.Length ?? -1;

    public int GetPreviousClubBulletinDisplayOrderLength() => bulletinOrder.Previous?.Length ?? -1;

    public int GetClubBulletinIndexAtDisplayOrderIndex(int index) => bulletinOrder[index];

    /// <summary>
    /// Without a previous order each place stands for itself.
    /// </summary>
    public int GetPreviousClubBulletinIndexAtDisplayOrderIndex(int index) => bulletinOrder.Previous?[index] ?? index;

    /// <param name="displayOrderIndex">A place in the whole list, or among the club's notes alone.</param>
    /// <param name="ignoreDisplayOrder">Takes the club's notes as they are stored.</param>
    public ClubBulletinModel? GetClubBulletinModel(int displayOrderIndex, bool onlyClubBulletins, bool ignoreDisplayOrder)
    {
        // With one written note, two of the game's and three of the club's, place 0 is the written
        // one, 1 and 2 are the game's and 3 to 5 the club's. Place 4 is then the club's second
        // shown note, and an order of [2, 0, 1] leads to stored index 0.
        var (written, others) = (GetNewBulletinsToAddLength(), GetNonClubBulletinsLength());
        // Place 1 among the club's notes becomes 4 in that example, so both ways of counting share
        // the range check below.
        var place = onlyClubBulletins ? displayOrderIndex + others : displayOrderIndex;
        if (place >= 0 && place < GetTotalBulletinsLength())
        {
            if (place < written)
                return newBulletinToAdd;
            return place < others ? adminBulletins![place - written] : clubBulletins![ignoreDisplayOrder ? place - others : bulletinOrder[place - others]];
        }
        HOKU.Error("GetClubBulletinModel displayOrderIndex: is larger than totalBulletinsLength:", HOKU.Topic.CLUBS,
            $"displayOrderIndex_ = {displayOrderIndex}", $"GetTotalBulletinsLength() = {GetTotalBulletinsLength()}");
        return null;
    }

    /// <summary>−1 for a note that the club doesn't have.</summary>
    public int GetDisplayOrderIndexOfClubBulletin(string bulletinGuid, bool onlyClubBulletins)
    {
        // Searches the club's stored notes only, so a note still being written gives −1 too.
        var stored = FindBulletin(bulletinGuid);
        if (stored < 0 || bulletinOrder.Current == null || Array.IndexOf(bulletinOrder.Current, stored) is not (>= 0 and var shown))
            return stored;
        // Stored index 0 in the order [2, 0, 1] is shown at 1, or at 4 in the whole list with
        // three other notes before it.
        return onlyClubBulletins ? shown : shown + GetNonClubBulletinsLength();
    }

    /// <summary>
    /// Replaces an earlier unsaved note. It takes place 0 in the whole list, where the board then
    /// picks it up for writing. Coordinators and the owner may edit it.
    /// </summary>
    public void AddNewClubBulletin() => newBulletinToAdd = new ClubBulletinModel(clubId, "", "", ClubBulletinModel.PRIVILEGE_LEVEL_COORDINATOR);

    /// <summary>False if the club has that note already.</summary>
    public bool SetNewClubBulletin(ClubBulletinModel note)
    {
        if (ContainsClubBulletin(note))
            return false;
        newBulletinToAdd = note;
        return true;
    }

    /// <summary>It hasn't reached the club.</summary>
    public void DropNewClubBulletin(ClubBulletinModel note)
    {
        // Does nothing for a note the club already had, so a failed save can call it either way.
        if (newBulletinToAdd == note)
            newBulletinToAdd = null;
    }

    public bool ContainsClubBulletin(ClubBulletinModel? note) => note != null && FindBulletin(note.bulletinGuid) >= 0;

    /// <summary>
    /// Compares by contents, so another author or time alone is no change.
    /// </summary>
    public bool ContainsClubBulletinWithNoChanges(ClubBulletinModel? note) =>
        note != null && FindBulletin(note.bulletinGuid) is >= 0 and var place && clubBulletins![place].Equals(note);

    /// <summary>The server answers with the club as it is then; this one stays as it was.</summary>
    public void SaveClubBulletins(ClubBulletinModel modifiedBulletin, Action<ClubModel?, ClubsOperationError?>? handler)
    {
        // A fresh array, so the stored one keeps its length until the club answers. The new note
        // goes to its end, and a changed old one is already in its place.
        ClubBulletinModel[] notes = newBulletinToAdd == null ? [.. clubBulletins ?? []] : [.. clubBulletins ?? [], newBulletinToAdd];
        // The order is fitted to the list being sent, which is one longer than the stored one when
        // a note is new.
        ClubsOperationManager.Inst.SaveClubBulletins(clubId, modifiedBulletin, newBulletinToAdd != null, notes,
            DisplayOrder.Fit(bulletinOrder.Current, notes.Length), handler);
    }

    public void DeleteClubBulletin(ClubBulletinModel note, Action<ClubModel?, ClubsOperationError?>? handler)
    {
        // An unsaved note just vanishes: nothing is sent and the handler isn't called.
        if (note == newBulletinToAdd)
        {
            newBulletinToAdd = null;
            return;
        }
        var place = FindBulletin(note.bulletinGuid);
        // Kept for the way back, if the club refuses.
        var before = bulletinOrder.Current;
        // Drops the note's index and closes the gap, as all later notes move up by one. Deleting
        // stored index 1 from [2, 0, 3, 1] leaves [2, 0, 3], which becomes [1, 0, 2].
        int[] order = [.. DisplayOrder.Fit(before, GetClubBulletinsLength()).Where(one => one != place).Select(one => one > place ? one - 1 : one)];
        bulletinOrder.Current = order;
        ClubsOperationManager.Inst.DeleteClubBulletin(clubId, note, [.. (clubBulletins ?? []).Where((_, index) => index != place)], order, (club, error) =>
        {
            // The stored notes were never shortened here, so only the order has to be put back,
            // and before the handler redraws the board.
            if (error != null)
                bulletinOrder.Current = before;
            handler?.Invoke(club, error);
        });
    }

    /// <summary>
    /// Gives the order one entry per note, so that there is something to move. Without notes there
    /// is no order.
    /// </summary>
    public void ResizeAndInitBulletinIndexFromDisplayOrder(ClubBulletinModel[]? newBulletins = null)
    {
        var length = (newBulletins ?? clubBulletins)?.Length ?? 0;
        bulletinOrder.Current = length == 0 ? null : DisplayOrder.Fit(bulletinOrder.Current, length);
    }

    /// <summary>
    /// Comes after the resizing, so that the order remembered has an entry for each note as well.
    /// </summary>
    public void ResizeAndInitPreviousBulletinIndexFromDisplayOrder() => bulletinOrder.Remember();

    /// <summary>
    /// Passes the stored index, not the place where the note is shown.
    /// </summary>
    public void MoveBulletinPlacement(ClubBulletinModel note, bool isMoveUp) => bulletinOrder.Move(Array.IndexOf(clubBulletins ?? [], note), isMoveUp);

    public int GetLastBulletinMovedDisplayIndex(bool onlyClubBulletins) =>
        bulletinOrder.LastMoved + (onlyClubBulletins ? 0 : GetNonClubBulletinsLength());

    public void ResetLastBulletinMovedIndex() => bulletinOrder.LastMoved = 0;

    public void CancelBulletinReorder() => bulletinOrder.Cancel();

    /// <summary>
    /// Sends the order from which the player began along with the new one.
    /// </summary>
    public void SaveBulletinReorder(Action<ClubModel?, ClubsOperationError?>? handler) => ClubsOperationManager.Inst.UpdateBulletinsDisplayOrder(this,
        clubBulletins ?? [], bulletinOrder.Current ?? [], bulletinOrder.Previous ?? [], handler);

    /// <summary>
    /// Lets a rearrangement go on when a newer club object replaces the one it was begun on.
    /// </summary>
    public void CopyClubBulletinDisplayOrders(ClubModel? otherClub)
    {
        if (otherClub != null)
            bulletinOrder.CopyFrom(otherClub.bulletinOrder);
    }

    /// <summary>Nobody else has rearranged the notes since this player began to.</summary>
    public bool IsEditingDisplayOrderEqual(ClubModel clubToCompare) =>
        bulletinOrder.Previous != null && clubToCompare.bulletinOrder.Current is { } theirs && bulletinOrder.Previous.SequenceEqual(theirs);

    /// <summary>
    /// The sequence counts too: the same notes stored differently would give the indexes of an
    /// order another meaning.
    /// </summary>
    public bool AreClubBulletinGuidsEqual(ClubModel? clubToCompare) =>
        clubToCompare != null && Guids(this).SequenceEqual(Guids(clubToCompare));

    private static IEnumerable<string> Guids(ClubModel club) => (club.clubBulletins ?? []).Select(static note => note.bulletinGuid);

    /// <summary>
    /// A stored index, or −1 if there is none or no notes at all.
    /// </summary>
    private int FindBulletin(string guid) => Array.FindIndex(clubBulletins ?? [], note => note.bulletinGuid == guid);
}
