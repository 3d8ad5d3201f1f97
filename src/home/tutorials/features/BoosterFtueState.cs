/// <summary>The next tutorial of a booster.</summary>
public enum BoosterFtueState
{
    Tutorial1TouristMap,
    Tutorial2Hook,
    Tutorial3DynamiteDiffuser,
    Tutorial4WaveBreaker,
    Tutorial5ASongOfIceAndFire,
    NoTutorial,
}
