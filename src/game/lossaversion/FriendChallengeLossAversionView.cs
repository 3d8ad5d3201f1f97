/// <summary>Asks before a friend's challenge is given up.</summary>
public class FriendChallengeLossAversionView : LossAversionView<FriendChallengeLossAversionView>;
