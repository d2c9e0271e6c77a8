namespace Veylorn.Engine;

/// <summary>A button that stays on or off. Those of one <see cref="Group"/> are tabs: a tap chooses one, and its page is shown.</summary>
public class Toggle : Button
{
    bool _value;

    /// <summary>The object below which its fellows lie; null for one that stands alone.</summary>
    public SceneObject? Group { get; set; }

    /// <summary>Active while it is on: a tick, and the page of a tab.</summary>
    public SceneObject? Mark { get; set; }
    public SceneObject? Page { get; set; }

    /// <summary>Its sprite while it is on; empty keeps the one that it has.</summary>
    public string OnSprite { get; set; } = "";
    public string OffSprite { get; set; } = "";

    /// <summary>Hear each new value. In a group only the chosen one tells, and does so when it first comes to life, too.</summary>
    public List<Action<bool>> Changes { get; set; } = [];

    public bool Value
    {
        get => _value;
        set
        {
            if (_value == value)
                return;
            SetSilently(value);
            if (Started && (value || !Group))
                Report();
        }
    }

    /// <summary>Shows a value without telling anybody.</summary>
    public void SetSilently(bool value)
    {
        _value = value;
        if (value && Group)
            foreach (var other in Group.GetAllBelow<Toggle>())
                if (other != this && other.Group == Group)
                    other.SetSilently(false);
        if (Created)
            ShowValue();
    }

    public override void Click()
    {
        if (IsEnabled && IsLive)
            Value = Group || !_value;
        base.Click();
    }

    protected internal override void OnCreate()
    {
        base.OnCreate();
        ShowValue();
    }

    protected internal override void OnStart()
    {
        if (_value && Group)
            Report();
    }

    void ShowValue()
    {
        Mark?.Active = _value;
        Page?.Active = _value;
        if (OnSprite.Length == 0 || Get<Sprite>() is not { } sprite)
            return;
        if (OffSprite.Length == 0)
            OffSprite = sprite.SpriteName;
        NormalSprite = _value ? OnSprite : OffSprite;
        UpdateColor();
    }

    void Report()
    {
        foreach (var listener in Changes.ToArray())
            listener(_value);
    }
}
