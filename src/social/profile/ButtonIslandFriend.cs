/// <summary>The friends who stand on an island of the map. A single one shows his profile at once.</summary>
public class ButtonIslandFriend : Component
{
    /// <summary>Holds a marker for each friend.</summary>
    public Transform? friends;

    private Animator? anim;
    private Vector3[] originalFriendsPos = [];

    private IEnumerable<Transform> Markers => Enumerable.Range(0, friends.OrNull()?.ChildCount ?? 0).Select(place => friends!.GetChild(place));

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
}
