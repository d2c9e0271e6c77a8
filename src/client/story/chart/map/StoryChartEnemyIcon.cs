/*
 * Turns the boss type into two marks: the Both types show the two together, None shows neither,
 * and a type with AndTown shows the same marks as the one without.
 */
namespace Veylorn;

/// <summary>Marks the bosses of a node.</summary>
public sealed class StoryChartEnemyIcon : Component
{
    public enum Type { None, BigAndTown, SmallAndTown, BothAndTown, Big, Small, Both }

    [Ui] SceneObject _big, _small;

    public void Initialize(Type type)
    {
        _big.Active = type is Type.BigAndTown or Type.BothAndTown or Type.Big or Type.Both;
        _small.Active = type is Type.SmallAndTown or Type.BothAndTown or Type.Small or Type.Both;
    }
}
