namespace Veylorn;

public sealed partial class daBattleBossParameter
{
}
