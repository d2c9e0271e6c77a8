/*
 * Writes the names of the given skill ids to a fixed set of lines and hides the lines left over.
 */
namespace Veylorn;

/// <summary>A few abilities by their names.</summary>
public sealed class DuelGateCharaParamAbility : Component
{
    sealed class DuelGateCharaParamAbilityLabel
    {
        public SceneObject _root;
        public Label _abilityLabel;
    }

    [Ui] DuelGateCharaParamAbilityLabel[] _abilities;

    public void Initialize() => SetAbilities([]);

    public void SetAbilities(int[] abilityIds)
    {
        // Too many ids are logged and then dropped as a whole, so the lines keep what they showed
        // before.
        if (abilityIds.Length > _abilities.Length)
        {
            DebugUtils.LogError($"アビリティ数がオーバー：アビリティID数={abilityIds.Length}");
            return;
        }
        foreach (var (i, line) in _abilities.Index())
        {
            line._root.Active = i < abilityIds.Length;
            // An id that has no skill still takes up its line, with a dash for a name.
            if (line._root.Active)
                line._abilityLabel.Text = DataManager.skill.get(abilityIds[i])?.name ?? "-";
        }
    }
}
