namespace Veylorn;

/// <summary>Filters what is typed into the field beside it.</summary>
[Unbuilt("the filter at the field")]
public sealed class WkitInputValidatorCustom : Component
{
    public enum Validation { None, Numbers, Alphanumeric, Veylorn }
}
