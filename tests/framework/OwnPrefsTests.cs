using Tests.Clubs;

namespace Tests.Framework;

public sealed class OwnPrefsTests
{
    [Fact]
    public void Players_at_one_computer_keep_their_own_things()
    {
        using var host = new ClubHost();
        var (device, own) = (new PlayerPrefsService(), new OwnPrefsService());
        device.SetInt("paws", 3);
        As("ana", 3);
        own.SetInt("paws", 5);
        As("ben", 0);
        own.SetInt("paws", 7);
        As("ana", 5);
        own.DeleteKey("paws");
        As("ana", 0);
        As("ben", 7);

        void As(string player, int paws)
        {
            PlayerData.GetPlayerData().SetUserId(player);
            Assert.Equal(paws, own.GetInt("paws"));
        }
    }
}
