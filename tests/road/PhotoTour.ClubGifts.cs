/*
 * Photographs a gift sent to the club, the letters and thanks found 20 hours later, and the show
 * that closes the club's week. Two players run one after the other on the same folder and clock:
 * the first joins the club and buys the gift, the second returns to what has come of it. Between
 * them, while no program runs, the clock is moved and the letters are delivered. ShowWeek then
 * goes on with the second player.
 */
namespace Tests.Road;

/// <summary>What members of a club give each other, and the end of their week.</summary>
public sealed partial class PhotoTour
{
    /// <summary>
    /// The type of each letter and its JSON, in which CLUB holds the place of the id known only
    /// after joining.
    /// </summary>
    private static readonly (string Type, string Data)[] ClubLetters =
    [
        ("request", """{"clubId":"CLUB","requesterId":"2","requesterName":"Anneliese","userId":"2"}"""), ("club_lapsed", """{"clubId":"CLUB","clubName":"Seven Palms"}"""),
        ("club_members_lapsed", """{"clubId":"CLUB","userIds":["2","3"],"userNames":["Ann","Bo"],"picIds":["turtle","fox"]}"""),
        ("club_member_lapsed_warning", """{"clubId":"CLUB","userId":"3","userName":"Bo","picId":"fox"}"""), ("club_managing_info", """{"clubId":"CLUB"}"""),
    ];

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    public void ClubGifts(int width, int height, string language)
    {
        using var album = OpenAlbum("club gifts", width, height, language);
        var clock = new Watch(2027, 1, 7);
        RoadPlayer.Reach(40, folder, 3, album.Window, clock);
        // Written after the save is ready and before the player starts. The date is the day on
        // which the clock begins, so the two must be changed together.
        File.WriteAllText(Path.Combine(folder, "store.json"), """{"purse":1000,"filledUntil":"2027-01-07"}""");
        string club;
        using (var player = new RoadPlayer(folder, 3, album.Window, clock))
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            ClubMember.Join(player);
            // Kept outside the block, because the letters need the id after this player is gone.
            club = ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall()!;
            UpdateMgr.Inst.StartSequence(GiftShopUIController.DoOpen());
            player.StepUntil("the gifts are laid out", () => player.Find("bundles/bundle(Clone)/price") != null);
            player.Click("bundles/bundle(Clone)/price");
            // The sheet must exist and have come to rest before the purchase is called on it
            // directly.
            player.StepUntil("the sheet shows", static () => StoreSheet.Inst.Exists() && StoreSheet.Inst.IsAlreadyIdle);
            StoreSheet.Inst!.OnClickBuy();
            player.StepUntil("the gifts go off", () => player.Find("Gifts Sent/panel/window/content/ok") != null);
            player.Step(60);
            album.Photograph("sent");
            player.Click("Gifts Sent/panel/window/content/ok");
            player.Step(60);
        }
        clock.Ahead += TimeSpan.FromHours(20);
        // Replace heeds case, so only CLUB gives way to the real id and the key clubId stays as it
        // is.
        Postman.Bring(folder, ClubLetters.Select(letter => (letter.Type, letter.Data.Replace("CLUB", club))));
        using var later = new RoadPlayer(folder, 3, album.Window, clock);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        later.Click("inbox button/panel/button");
        later.StepUntil("the inbox has looked", () => later.Find("rewards-tab") != null);
        later.Click("letters-tab");
        later.Step(60);
        album.Photograph("letters");
        later.Click("rewards-tab");
        later.Step(60);
        album.Photograph("rewards");
        later.Click("Inbox/panel/close");
        later.Step(60);
        UpdateMgr.Inst.StartSequence(GiftShopUIController.DoOpen());
        later.StepUntil("the gifts are laid out", () => later.Find("bundles/bundle(Clone)/price") != null);
        later.Step(120);
        album.Photograph("thanks");
        GiftShopUIController.Inst!.OnClickCloseButton();
        // The guide may be the first to speak.
        later.StepUntil("the village is explained", () =>
        {
            later.FollowGuideOn();
            return later.Find("Introduction/panel/window/content/ok") != null;
        });
        later.Click("Introduction/panel/window/content/ok");
        later.Step(150);
        later.FollowGuideOn();
        later.Step(60);
        album.Photograph("village");
        ShowWeek(later, album);
    }

    /// <summary>
    /// Needs a player who is in a club. Fills the perks, starts the closing show by hand and
    /// photographs it until it has gone.
    /// </summary>
    private static void ShowWeek(RoadPlayer player, PhotoAlbum album)
    {
        // Filled by the callback, perhaps some steps later; the wait below keeps the program
        // running until then.
        ClubMemberModel[]? members = null;
        ClubsOperationManager.Inst.GetMemberList(ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall()!, (found, _) => members = found);
        player.StepUntil("the members are known", () => members != null);
        var perks = ClubsOperationManager.Inst.GetCurrentPerkWithoutNetworkCall()!;
        // Sets up to five perks to their maximum, so that the show has full goals to present.
        foreach (var perk in perks.perksInfo!.Take(5))
            perk.progress = perk.max;
        EventEndController.LoadAndCall(show => show!.Show(perks, 20, EventEndManager.GetTop3Members(members)), false, true);
        player.StepUntil("the show begins", static () => EventEndController.IsShowing);
        // Runs as long as the show exists, whatever its length. The 120 steps between pictures
        // count as two seconds, which gives week 00, week 02, week 04.
        for (var second = 0; EventEndController.Inst.Exists(); second += 2)
        {
            player.Step(120);
            album.Photograph($"week {second:00}");
        }
        player.StepUntil("the inbox has looked", () => player.Find("rewards-tab") != null);
        player.Step(60);
        album.Photograph("after the week");
    }
}
