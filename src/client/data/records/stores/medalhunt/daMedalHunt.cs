namespace Veylorn;

public sealed partial class daMedalHunt
{
}
