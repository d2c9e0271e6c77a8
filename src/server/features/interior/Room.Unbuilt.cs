/*
 * Answers the interior's questions about rank and rooms with fixed values, apart from the name's
 * length.
 */
namespace Veylorn.Server;

[Veylorn.Engine.Unbuilt("the headquarters' rank and rooms")]
static class Room
{
    public static void Grow(Call call, int points) { }
    public static int RankOf(Call call) => 1;
    public static bool IsOpen(Call call, int room) => false;
    public static bool IsFitName(string name) => name.Length <= 10;
}
