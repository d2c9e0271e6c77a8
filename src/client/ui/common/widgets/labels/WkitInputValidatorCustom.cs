namespace Veylorn;

/// <summary>Leaves of what is typed into the field beside it only what belongs there.</summary>
public sealed class WkitInputValidatorCustom : Component
{
    /// <summary>Everything, digits, digits and Latin letters, or what the game's font can show.</summary>
    public enum Validation { None, Numbers, Alphanumeric, Veylorn }

    public Validation logic;

    InputField? _input;

    protected override void OnStart()
    {
        _input = Get<InputField>();
        _input?.Submits.Add(OnSubmit);
    }

    public void OnSubmit()
    {
        if (_input && Enabled && logic != Validation.None)
            _input.Value = StringUtil.ValidateTxt(_input.Value, logic) ?? "";
    }
}
