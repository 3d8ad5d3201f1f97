/// <summary>Opens what a link into the game names.</summary>
[GameService]
[NotBuilt]
public partial class DeepLink
{
    public void ProcessDeepLinks()
    {
    }
}
