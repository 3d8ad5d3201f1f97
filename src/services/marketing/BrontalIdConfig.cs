/// <summary>The settings of the player's identity.</summary>
[NotBuilt]
public partial class BrontalIdConfig : DataAsset
{
    public static void Initialize(BrontalIdConfig config)
    {
    }
}
