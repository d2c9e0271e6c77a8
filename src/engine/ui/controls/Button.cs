namespace Veylorn.Engine;

/// <summary>Calls its listeners on a tap and shows whether it can be pressed. It takes touches through the collider on its object.</summary>
public class Button : Component
{
    const float FadeSeconds = 0.1f;

    static readonly Color PressedTint = new(0.82f, 0.82f, 0.86f);
    static readonly Color DisabledTint = new(0.55f, 0.55f, 0.6f);

    bool _isEnabled = true, _pressed;
    Color? _normal, _pressedColor, _disabledColor;
    Collider? _collider;
    Color _from;
    float _fading = 1;

    /// <summary>Called in order on each tap while the button is enabled.</summary>
    public List<Action> Clicks { get; set; } = [];
    /// <summary>A finger came down on it (true) or left, enabled or not.</summary>
    public List<Action<bool>> Presses { get; set; } = [];

    /// <summary>Whether it can be pressed. A disabled button still swallows touches; <see cref="Component.Enabled"/> is another matter.</summary>
    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
                return;
            _isEnabled = value;
            // Before that the widget has not got its own colour yet.
            if (Created)
                Show(State, instant: !IsLive);
        }
    }

    /// <summary>Each of several quick taps counts, as on an arrow or a stepper. Any other button takes a double click for one.</summary>
    public bool Quick { get; set; }

    /// <summary>What it tints; the widget on its own object unless set.</summary>
    public Widget? Target { get; set; }

    /// <summary>The widget's own colour unless set; the others are shades of it.</summary>
    public Color NormalColor { get => _normal ?? Color.White; set => _normal = value; }
    public Color PressedColor { get => _pressedColor ?? NormalColor * PressedTint; set => _pressedColor = value; }
    public Color DisabledColor { get => _disabledColor ?? NormalColor * DisabledTint; set => _disabledColor = value; }

    /// <summary>Sprites for the states; empty ones leave the sprite as it is, or bring back the one it had.</summary>
    public string NormalSprite { get; set; } = "";
    public string PressedSprite { get; set; } = "";
    public string DisabledSprite { get; set; } = "";

    public ButtonState State => !_isEnabled ? ButtonState.Disabled : _pressed ? ButtonState.Pressed : ButtonState.Normal;

    /// <summary>Shows the present state's colour at once.</summary>
    public void UpdateColor() => Show(State, instant: true);

    /// <summary>Does what a tap does.</summary>
    public virtual void Click()
    {
        if (!_isEnabled || !IsLive)
            return;
        // A listener may change the list.
        foreach (var listener in Clicks.ToArray())
            listener();
    }

    /// <summary>Makes the state visible; a button with a look of its own replaces this.</summary>
    protected virtual void Show(ButtonState state, bool instant)
    {
        var target = Target ? Target : Get<Widget>();
        if (target is null)
            return;
        var name = state switch { ButtonState.Disabled => DisabledSprite, ButtonState.Pressed => PressedSprite, _ => NormalSprite };
        if (name.Length > 0 && target is Sprite sprite)
        {
            if (NormalSprite.Length == 0)
                NormalSprite = sprite.SpriteName;
            sprite.SpriteName = name;
        }
        _from = target.Color;
        _fading = instant ? 1 : 0;
        if (instant)
            target.SetColorNoAlpha(ColorOf(state));
    }

    Color ColorOf(ButtonState state) =>
        state switch { ButtonState.Disabled => DisabledColor, ButtonState.Pressed => PressedColor, _ => NormalColor };

    protected internal override void OnCreate()
    {
        _collider = Object.Get<Collider>();
        if (_collider is null)
        {
            _collider = Object.Add<Collider>();
            if (Get<Widget>() is { } widget)
                _collider.Cover(widget);
        }
        _normal ??= (Target ? Target : Get<Widget>())?.Color;
        // A copy of a live button brings its listeners along.
        Unlisten();
        _collider.Clicked += Click;
        _collider.Pressed += OnPress;
        if (!_isEnabled)
            Show(State, instant: true);
    }

    protected internal override void OnDestroy() => Unlisten();

    void Unlisten()
    {
        if (_collider is null)
            return;
        _collider.Clicked -= Click;
        _collider.Pressed -= OnPress;
    }

    protected internal override void OnDisable() => _pressed = false;

    protected internal override void OnFrame()
    {
        if (_fading >= 1 || (Target ? Target : Get<Widget>()) is not { } target)
            return;
        _fading = Math.Min(1, _fading + Time.RealDelta / FadeSeconds);
        target.SetColorNoAlpha(Color.Lerp(_from, ColorOf(State), _fading));
    }

    void OnPress(bool down)
    {
        _pressed = down;
        if (_isEnabled)
            Show(State, instant: false);
        foreach (var listener in Presses.ToArray())
            listener(down);
    }
}

public enum ButtonState { Normal, Pressed, Disabled }
