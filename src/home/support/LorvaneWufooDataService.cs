/// <summary>Asks the backend to delete the player's account.</summary>
[NotBuilt]
public partial class LorvaneWufooDataService
{
    public class DeleteRequestReponse
    {
        public string? requestId;
    }
}
