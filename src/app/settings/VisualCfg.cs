[Serializable]
public class VisualCfg
{
    public Sprite? Sprite;
    public Material? Material;

    /// <summary>Draws the item while it is locked.</summary>
    public Material? LockedMaterial;
}
