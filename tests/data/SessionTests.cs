using Server;

namespace Tests.Data;

/// <summary>What a player has, from the first start to the last, whatever becomes of the line to the backend.</summary>
public sealed class SessionTests : IDisposable
{
    private readonly SessionHost session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_new_player_gets_an_account_and_finds_it_again()
    {
        session.StepUntil(() => ZOZNetworkUtil.Inst.IsSynced && SessionHost.IsPlaying, "the first game begins");
        Assert.Equal((1, 2500, 2500), (session.PlayersAtServer, session.CoinsAtServer, SessionHost.Player.GetCoins()));
    }
}
