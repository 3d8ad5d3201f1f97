[NotBuilt]
public partial class AnimalSanctuaryAnimalGrowUpView : Component;

[NotBuilt]
public partial class AnimalReadyForReturnView : Component;

[NotBuilt]
public partial class AnimalReturnPopupView : Component;
