/*
 * Remembers the template path; the setup and animation calls change nothing.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class TxtDamage : Component
{
    public string TemplatePath { get; set; } = "";
    public void initializeDefault() { }
    public void SetAnimationParameter(float dispTime, float animTime, bool fades) { }
}
