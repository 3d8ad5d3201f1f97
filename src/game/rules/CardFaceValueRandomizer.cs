[NotBuilt]
public static class CardFaceValueRandomizer
{
    public static List<Card.FaceValue> RandomFaceValues(int requestedSize, IReadOnlyList<Card.FaceValue> faceValuesAllowed,
        int maxDuplicatesOfSameFaceValue) => [];
}
