[NotBuilt]
public partial class LeaderboardV2EndShowUIController : Component;
