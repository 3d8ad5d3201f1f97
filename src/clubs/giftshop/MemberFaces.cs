/// <summary>Faces of club members, as many as there is room for.</summary>
public class MemberFaces : Component
{
    public UserPortraitUIController[] faces = [];

    public void Show(IReadOnlyList<string> userIds)
    {
        for (var i = 0; i < faces.Length; i++)
        {
            faces[i].GameObject.SetActive(i < userIds.Count);
            if (i < userIds.Count)
                faces[i].SetPortraitByTuid(userIds[i]);
        }
    }

    /// <summary>Everybody in the player's club but him.</summary>
    public void ShowMates()
    {
        Show([]);
        var clubs = ClubsOperationManager.Inst;
        if (clubs.GetMyCachedClubIdWithoutNetworkCall() is { } club)
            clubs.GetMemberList(club, (members, _) =>
            {
                if (this.Exists())
                    Show([.. (members ?? []).Select(static member => member.userId).Where(static id => id != PlayerData.GetPlayerData().userId)]);
            });
    }
}
