[NotBuilt]
public partial class LorvaneIslandAnimator : Component
{
    [NotStored]
    public List<Material>? newLockedMaterials;

    [NotStored]
    public List<Material>? unlockedMaterials;
}
