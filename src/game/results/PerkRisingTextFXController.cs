/// <summary>What a club's perk has added rises from the results.</summary>
[NotBuilt]
public partial class PerkRisingTextFXController : Component
{
    public static PerkRisingTextFXController? Inst { get; protected set; }

    public static void LoadAndShow(string text, Transform? parent, float localScale, float x, float y, float z)
    {
    }
}
