using Engine;

namespace Bench;

/// <summary>The fullest habitat that there is: six animals at play, and a decoration on each place.</summary>
internal sealed class AnimalPark : IBenchScene
{
    private static readonly string[] Animals =
        ["baby_female", "child_male", "teen_female", "adult_male_common", "adult_female_uncommon", "adult_male_rare"];

    private static readonly string[] Decorations = ["slot1_castle", "slot2_wishtree", "slot3_slide", "slot4_carousel", "slot5_rainbow", "slot6_moonfeast", "slot7_peacock"];

    public string Name => "habitat: 6 animals, 7 things";

    public void Build()
    {
        GameContent.Open();
        Chance.Seed(1);
        Stage.AddCamera();
        var screen = new GameObject("Habitat", typeof(RectTransform), typeof(Canvas)).RectTransform;
        var map = EngineObject.Instantiate(Resources.Load<GameObject>("sanctuary/habitats/panda"), screen).GetComponent<AnimalHabitatMapView>()!;
        foreach (var (place, name) in map.animalSlots.Zip(Animals))
        {
            place.EnableSlot();
            EngineObject.Instantiate(Resources.Load<GameObject>("sanctuary/animals/animal_panda_" + name), place.root).GetComponent<AnimalView>()!
                .InitState(new AnimalSanctuaryAnimalModel(), AnimalCharacterState.HabitatIdle);
        }
        foreach (var name in Decorations)
            EngineObject.Instantiate(Resources.Load<GameObject>($"sanctuary/decorations/panda_deco_{name}_rare"), map.decoSlots.First(place => name.StartsWith(place.slotId, StringComparison.Ordinal)).Transform);
    }

    public void Step(int frame)
    {
    }
}
