/*
 * Shows on a badge how many club letters wait. Enabling resets it to zero, then a leader's request
 * fills it; Counted can overwrite the number until the component is disabled.
 */
using System.Globalization;

/// <summary>On the clubhouse in the village: how many letters wait for those who lead the club.</summary>
public class ClubLetterCount : Component
{
    private const int MostCounted = 25;

    public GameObject? badge;
    public Label? number;

    protected override void OnEnabled()
    {
        ClubInboxScrollDelegate.Counted += Show;
        Show(0);
        if (ClubsCachedDataCenter.Inst.MyClub is { } club && club.IsLeader(PlayerData.GetPlayerData().userId))
            new InboxNetworkWrapper().GetMsgList(InboxMessageModel.ClubInbox + club.clubId, (page, _) => Show(page?.msgs?.Length ?? 0), MostCounted, null);
    }

    protected override void OnDisabled() => ClubInboxScrollDelegate.Counted -= Show;

    private void Show(int letters)
    {
        // Disabling doesn't cancel the request, so its answer can arrive after this object is
        // gone.
        if (!this.Exists())
            return;
        badge!.SetActive(letters > 0);
        number!.Text = letters.ToString(CultureInfo.InvariantCulture);
    }
}
