namespace Jorn.V1_1;

[NotBuilt]
public partial class BetterGraphicRaycaster : GraphicRaycaster;
