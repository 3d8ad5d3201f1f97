/// <summary>Sells wild cards during a game.</summary>
[NotBuilt]
public partial class LorvaneUpsellWildDialog : Component
{
    public static LorvaneUpsellWildDialog? Inst { get; protected set; }

    /// <summary>A purchase made in the game is under way, so its booking needs no confirmation.</summary>
    public bool skipConfirmationDialog;

    public CoroutineHandle? BuyWild(object result) => null;
}
