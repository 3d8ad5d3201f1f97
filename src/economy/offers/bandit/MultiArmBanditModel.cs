/// <summary>One family of offers, and which of them the server wants shown now; 1 is the first.</summary>
public sealed class MultiArmBanditModel
{
    public string guid = "";
    public string name = "";
    public int currentArmForTrial;
}
