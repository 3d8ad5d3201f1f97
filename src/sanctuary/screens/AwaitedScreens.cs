public interface IAnimalHabitatView;

public interface IAnimalHabitatMapView;

[NotBuilt]
public partial class AnimalHabitatDecoView : Component;

[NotBuilt]
public partial class AnimalSanctuaryDecoIconView : Component;

[NotBuilt]
public partial class AnimalSanctuaryKibbleShopView : Component;
