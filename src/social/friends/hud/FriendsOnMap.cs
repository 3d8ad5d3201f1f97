/// <summary>Tells the map which friends have come how far, as often as the backend tells of them.</summary>
public class FriendsOnMap : Component
{
    protected override void OnCreated() => this.RunAfterBarrier(() =>
    {
        var (profiles, friendships) = (Services.Of<IFriendCenterProfilesService>(), Services.Of<IFriendshipTracker>());
        // A successful load with ids to fetch brings a new profile list, and the count stands for
        // changes among the confirmed friends. The map is included because it may appear later
        // than either.
        this.Follow(() => (IslandManager.Inst, profiles.Profiles(), friendships.GetConfirmedFriendIds().Count), Place);

        void Place()
        {
            // The service also holds former friends and relay partners, so its profiles must be
            // narrowed to confirmed friends.
            var friends = profiles.Profiles().Where(one => friendships.GetConfirmedFriendIds().Contains(one.playerId)).ToList();
            IslandManager.Inst.OrNull()?.PlaceFriends(By(static one => one.level), By(static one => one.trailLevel));

            // Groups player ids by level and drops level 0. Friends a and b at level 12 and c at 0
            // give one entry, 12 with a and b.
            Dictionary<int, List<string>> By(Func<DatastoreFriendProfileModel, int> level) =>
                friends.Where(one => level(one) > 0).GroupBy(level, static one => one.playerId).ToDictionary(static place => place.Key, static place => place.ToList());
        }
    });
}
