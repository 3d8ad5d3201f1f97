/// <summary>The booster that makes red stars count more.</summary>
[NotBuilt("red star booster")]
public partial class Lorvane
{
    public void OnClickRedStarBooster(Dispatcher sender)
    {
    }
}
