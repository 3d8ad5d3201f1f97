using System.Collections;
using System.Globalization;

/// <summary>The balance that counts up. Each landing begins anew, from the number on the screen to the whole new total.</summary>
public partial class TokenFlyOver
{
    private const float CountSeconds = 0.75f;
    private const long SmallGap = 10;

    private long lastDisplayToken = -1;

    public long GetNewTokenTotal() => _tokenType switch
    {
        TokenType.coin => PlayerData.GetPlayerData().GetCoins(),
        TokenType.gem => StoreInventory.Inst.gemCount.Data,
        _ => 0,
    };

    public void UpdateCoinsText(long newTotal, bool updateVexoHud)
    {
        if (newTotal == lastDisplayToken || _tokenType == TokenType.coin && PlayerData.GetPlayerData().CoinAnimPaused())
            return;
        lastDisplayToken = newTotal;
        if (_tokenText.Exists())
            _tokenText.Text = newTotal.Grouped();
        // The home screen has to know what its own counter shows, or it would count the same coins again.
        if (_tokenType == TokenType.coin && VexoHud.Inst.OrNull() is { } home && (updateVexoHud || _tokenText == home.tokenBalanceText))
            home.UpdateCoins(newTotal, true);
    }

    public IEnumerator DoAnimateTotalCoinsAndSFX(long prevCoins, bool withAnim, bool withSfx, bool updateVexoHud)
    {
        var total = GetNewTokenTotal();
        var gap = total - prevCoins;
        if (withSfx)
            Play(loopStartSFX);
        for (var t = 0f; t < CountSeconds; t += Clock.Delta)
        {
            if (withAnim)
            {
                var shown = prevCoins + (long)(t / CountSeconds * gap);
                UpdateCoinsText(gap is < -SmallGap or > SmallGap ? shown / 10 * 10 : shown, updateVexoHud);
            }
            yield return null;
        }
        if (withSfx)
        {
            Jukebox.InstNoCreate?.FadeOutSFX(loopStartSFX, loopFadeOutInSec);
            Play(loopEndSFX);
        }
        if (withAnim)
            UpdateCoinsText(total, updateVexoHud);
    }

    /// <summary>0 where the text is no number.</summary>
    private long ShownTotal() =>
        _tokenText.Exists() && long.TryParse(_tokenText.Text.Replace(",", ""), CultureInfo.InvariantCulture, out var shown) ? shown : 0;
}
