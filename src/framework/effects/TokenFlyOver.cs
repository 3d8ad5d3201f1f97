/// <summary>Coins that fly to the balance and count it up.</summary>
[NotBuilt]
public partial class TokenFlyOver : Component
{
    public enum TokenType
    {
        coin,
        gem,
    }

    public void Init(TokenType tokenType)
    {
    }

    public void Fly(Transform? flyDestination, Label? tokenTextOverride, bool withAnim, GameObject? prefabOverride, bool updateVexoHud,
        bool isEffectForPrizeMatch, Transform? parent, Action? finishedCallback, Action? animCompleteCallback)
    {
        finishedCallback?.Invoke();
        animCompleteCallback?.Invoke();
    }
}
