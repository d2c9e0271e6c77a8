namespace Veylorn;

public sealed partial class daStory
{
}
