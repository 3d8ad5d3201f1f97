/// <summary>The languages by their stored numbers. Three of them have no texts and read English.</summary>
public enum Language
{
    English = 0,
    Japanese = 1,
    Korean = 2,
    Chinese = 3,
    French = 4,
    German = 5,
    Italian = 6,
    Spanish = 7,
}
