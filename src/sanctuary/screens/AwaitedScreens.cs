[NotBuilt]
public partial class AnimalSanctuaryKibbleShopView : Component;

[NotBuilt]
public partial class AnimalSanctuaryMainHudView : Component;
