/*
 * Holds the switch from the answer's weaponcompose part that disables alchemy.
 */
namespace Veylorn;

public sealed class AlchemyEvent
{
    public bool weapon_compose_disabled;

    public bool IsAlchemyDisabled() => weapon_compose_disabled;
}
