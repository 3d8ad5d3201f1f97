/// <summary>Coins that a row pays fly up to the counter.</summary>
internal static class InboxCoinFlight
{
    public static void Fly(TokenFlyOver? tokens) => tokens.OrNull()?.Fly(VexoHud.Inst.OrNull()?.coinImg.OrNull()?.Transform,
        VexoHud.Inst.OrNull()?.tokenBalanceText, true, null, false, false, null, null, null);
}
