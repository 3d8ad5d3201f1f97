/// <summary>The voodoo card, whose rank moves up and down.</summary>
[NotBuilt]
public partial class HazardVoodoo : Component
{
    public float tokensPct = 5;

    public void SetVoodooHazard(bool tutorial)
    {
    }

    public void EnableVoodooGOs(bool enable)
    {
    }

    public void PlayVoodooHazardDisplay()
    {
    }

    public void PlayVoodooHazardVanish()
    {
    }
}
