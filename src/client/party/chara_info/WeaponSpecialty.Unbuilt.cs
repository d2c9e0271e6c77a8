namespace Veylorn;

/// <summary>What a weapon has beyond its strengths: an ability, or runes.</summary>
[Unbuilt("the row")]
public sealed partial class WeaponSpecialty : Component
{
    public enum Mode { View, Result, ResultEffect }

    public void Initialize(SceneObject owner, CardResourceManager resourceManager) { }
    public void SetSpecialty(CharaLvInfo? lvInfo, weaponParameter? weaponParam, Mode mode) => Log.Unbuilt();
    public void PlayRuneAnimation() { }
    public void SkipRuneAnimation() { }
}
