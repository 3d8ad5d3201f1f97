/// <summary>The little spirit that sits on the window before a turn of the friends' relay.</summary>
public sealed class RelayBeforeLevel : PreGamePart
{
    public GameObject? friendChallengeMiniMoku;

    public override void Refresh() => friendChallengeMiniMoku?.SetActive(Screen.FriendChallengeMode);

    public override void Leave() => friendChallengeMiniMoku?.SetActive(false);
}
