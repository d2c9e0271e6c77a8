namespace Veylorn;

public sealed partial class daStoryBuff
{
}
