using System.Globalization;

/// <summary>The friends who stand on a level of the map. A single one shows his profile at once, several step apart.</summary>
public class ButtonIslandFriend : Component
{
    /// <summary>Holds a marker for each friend.</summary>
    public Transform? friends;

    /// <summary>Until the group is open, touches mean all of it.</summary>
    public GameObject? cover;

    /// <summary>How many there are, if one doesn't see it.</summary>
    public GameObject? count;
    public Label? number;

    private Animator? anim;
    private List<string> standing = [];
    private bool isOpen;
    private Vector3[] originalFriendsPos = [];

    private IEnumerable<Transform> Markers => Enumerable.Range(0, friends.OrNull()?.ChildCount ?? 0).Select(place => friends!.GetChild(place));

    /// <summary>Until it is touched, a group shows one of its faces, each time another.</summary>
    public void Gather(List<string> ids)
    {
        if (isOpen)
            return;
        var first = Chance.Range(0, ids.Count);
        standing = [.. ids.Skip(first), .. ids.Take(first)];
        count.SetActiveIfThere(ids.Count > 1);
        number.OrNull()?.Text = ids.Count.ToString(CultureInfo.InvariantCulture);
        ShowFaces(1);
    }

    /// <summary>Wired to the button.</summary>
    public void Open()
    {
        if (isOpen)
        {
            anim.OrNull()?.Play("islandFriends_hide");
            return;
        }
        isOpen = standing.Count > 1;
        cover.SetActiveIfThere(!isOpen);
        if (isOpen)
        {
            ShowFaces(standing.Count);
            PlayShowFriends();
        }
        EnableFriendButton();
    }

    public void PlayShowFriends()
    {
        anim.OrNull()?.Enabled = true;
        anim.OrNull()?.Play("islandFriends_show");
    }

    public void EnableFriendButton()
    {
        var standing = Markers.Where(static one => one.GameObject.ActiveInHierarchy).ToList();
        foreach (var marker in standing)
            marker.GetComponent<BetterButton>().OrNull()?.Enabled = true;
        if (standing is [var only])
            only.GetComponent<ProfilePageHelper>().OrNull()?.ShowOtherPlayerProfile();
    }

    /// <summary>Slow machines also save the movement.</summary>
    public void DisableFriendButton()
    {
        isOpen = false;
        cover.SetActiveIfThere(true);
        foreach (var marker in Markers)
            marker.GetComponent<BetterButton>().OrNull()?.Enabled = false;
        if (!DeviceInfo.IsDecent)
            anim.OrNull()?.Enabled = false;
    }

    protected override void OnCreated()
    {
        anim = GetComponent<Animator>();
        originalFriendsPos = [.. Markers.Select(static one => one.LocalPosition)];
    }

    protected override void OnDisabled()
    {
        foreach (var (marker, place) in Markers.Zip(originalFriendsPos))
            marker.LocalPosition = place;
        DisableFriendButton();
    }

    private void ShowFaces(int upTo)
    {
        foreach (var (place, marker) in Markers.Index())
        {
            marker.GameObject.SetActive(place < Math.Min(upTo, standing.Count));
            if (!marker.GameObject.ActiveSelf)
                continue;
            marker.GetComponent<ProfilePageHelper>().OrNull()?.uuid = standing[place];
            marker.GetComponent<UserPortraitUIController>().OrNull()?.SetPortraitByTuid(standing[place]);
        }
    }
}
