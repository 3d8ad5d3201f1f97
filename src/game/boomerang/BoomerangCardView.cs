/// <summary>The boomerang below the table, with its charge.</summary>
[NotBuilt]
public partial class BoomerangCardView : Component;
