namespace Veylorn;

public sealed partial class daEpisode
{
}
