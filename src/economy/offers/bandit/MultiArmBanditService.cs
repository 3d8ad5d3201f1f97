/// <summary>Offers whose variants the server chooses.</summary>
[GameService]
public interface IMultiArmBanditService
{
    [WhenAbsent(true)]
    bool HasFirstTimeLoadCompleted { get; }
}

public partial class MultiArmBanditModel
{
    public string guid = "";
    public string name = "";
    public int currentArmForTrial;
}
