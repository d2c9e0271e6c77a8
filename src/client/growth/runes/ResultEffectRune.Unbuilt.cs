/*
 * Offers the calls of a rune in a weapon slot with empty bodies, and IsRune answers false whatever
 * SetRune was given.
 */
namespace Veylorn;

[Unbuilt("a rune that is set into a weapon")]
public sealed partial class ResultEffectRune : Component
{
    public void Initialize(SceneObject owner, CardResourceManager? resourceManager) { }
    public void SetRune(RuneData? rune) { }
    public void SetAnimationInit(bool isFinished) { }
    public void Play() { }
    public void Skip() { }
    public bool IsRune() => false;
}
