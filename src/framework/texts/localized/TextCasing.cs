/*
 * FormatTextCasing applies these after translation; Unchanged, being zero, is the default.
 */
namespace Jorn.V1_1;

public enum TextCasing
{
    Unchanged = 0,
    ToUpper = 1,
    ToLower = 2,
    ToTitleCase = 3,
}
