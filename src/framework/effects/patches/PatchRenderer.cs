/// <summary>Draws all patch grids below it as one mesh.</summary>
[NotBuilt("the drawing of curved patches")]
public partial class PatchRenderer : Component;
