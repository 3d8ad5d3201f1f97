/*
 * Follows one key, "paws", through several accounts on one computer. The first player inherits the
 * shared 3, the next starts at 0, and TakeAlong carries ana's 6 to her next account.
 */
using Tests.Clubs;

namespace Tests.Framework;

public sealed class OwnPrefsTests
{
    [Fact]
    public void Players_at_one_computer_keep_their_own_things()
    {
        using var host = new ClubHost();
        new PlayerPrefsService().SetInt("paws", 3);
        var own = As("ana", 3);
        own.SetInt("paws", 5);
        // The service stays bound to ana after the id is cleared, so the 6 is hers when she
        // returns.
        PlayerData.GetPlayerData().SetUserId(null);
        // He isn't gone before his services are.
        own.SetInt("paws", 6);
        As("ben", 0).SetInt("paws", 7);
        own = As("ana", 6);
        own.TakeAlong();
        own = As("ana's next account", 6);
        own.DeleteKey("paws");
        As("ana's next account", 0);
        As("ana", 0);
        As("ben", 7);

        static OwnPrefsService As(string player, int paws)
        {
            PlayerData.GetPlayerData().SetUserId(player);
            var own = new OwnPrefsService();
            Assert.Equal(paws, own.GetInt("paws"));
            return own;
        }
    }
}
