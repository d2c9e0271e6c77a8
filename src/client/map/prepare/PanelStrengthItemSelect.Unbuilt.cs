namespace Veylorn;

/// <summary>Offers the items that make the party stronger for a while.</summary>
[Unbuilt("the window")]
public sealed partial class PanelStrengthItemSelect : Component
{
    public enum StrengthItemUseType { PartyCheck, MaxCostUp }

    SceneObject? _owner;

    public void Initialize(SceneObject seqObj, StrengthItemUseType type, int useVal) => _owner = seqObj;
    public void BringIn() => _owner?.Send("UseStrengthItemCancel");
}
