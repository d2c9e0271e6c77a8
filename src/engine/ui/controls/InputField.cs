using System.Globalization;
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A text that the player types. The host brings finished text, also what an input method composed.</summary>
public class InputField : Component
{
    const float DoubleClickSeconds = 0.5f;

    static readonly Color Marked = new(0.62f, 0.78f, 1);

    string _value = "";
    int _caret;
    bool _created, _isMarked;
    double _markedAt;

    /// <summary>Shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public string Hint { get; set { field = value; Show(); } } = "";

    /// <summary>0 for any length.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>Shows dots in place of the letters.</summary>
    public bool Secret { get; set { field = value; Show(); } }

    /// <summary>Keeps line breaks; else Enter submits.</summary>
    public bool Multiline { get; set; }

    /// <summary>For what is rather replaced than changed, as a name: the first touch marks all of it, and only the next one places the caret.</summary>
    public bool MarksAll { get; set; }

    /// <summary>Enter, or another place that takes the keyboard, ends the input.</summary>
    public List<Action> Submits { get; set; } = [];

    /// <summary>Enter alone, after <see cref="Submits"/>.</summary>
    public List<Action> Enters { get; set; } = [];
    public List<Action> Changes { get; set; } = [];
    public List<Action> Cancels { get; set; } = [];

    public string Value
    {
        get => _value;
        set
        {
            value = Shorten(value ?? "");
            if (_value == value)
                return;
            // Who corrects what is being typed leaves the caret before the same letters.
            _caret = Math.Max(0, value.Length - (_value.Length - _caret));
            (_value, _isMarked) = (value, false);
            Show();
            Run(Changes);
        }
    }

    /// <summary>The field that takes what is typed.</summary>
    public static InputField? Selected { get; private set; }

    public bool IsSelected => ReferenceEquals(Selected, this);

    /// <summary>Gives the keyboard to a field, or to none. The one that loses it submits.</summary>
    public static void Select(InputField? field)
    {
        if (ReferenceEquals(Selected, field))
            return;
        var before = Selected;
        Selected = field is { IsLive: true } ? field : null;
        if (before)
        {
            before.Show();
            Run(before.Submits);
        }
        if (Selected is { } now)
        {
            (now._caret, now._isMarked, now._markedAt) = (now._value.Length, now.MarksAll, Time.RealNow);
            now.Show();
        }
    }

    /// <summary>A finger gives the keyboard to a field, or takes it from the one that had it.</summary>
    internal static void Touch(InputField? field, Vector3 world)
    {
        Select(field);
        // The second click of a double one isn't meant for the caret.
        if (Selected is { } now && !(now._isMarked && Time.RealNow < now._markedAt + DoubleClickSeconds))
            now.PlaceCaret(world);
    }

    /// <summary>Puts the caret between the letters at a place in the world.</summary>
    void PlaceCaret(Vector3 world)
    {
        if (!Label || _value.Length == 0)
            return;
        _isMarked = false;
        var at = Label.IndexAt(world);
        // The caret itself stands in the text that is shown.
        at -= at > _caret ? 1 : 0;
        _caret = at < _value.Length ? Before(at + 1) : _value.Length;
        Show();
    }

    /// <summary>Puts text in at the caret.</summary>
    public void Insert(string text)
    {
        var clean = string.Concat(text.Where(c => c == '\n' ? Multiline : !char.IsControl(c)));
        if (clean.Length > 0)
            DropMarked();
        var (before, after) = (_value[.._caret], _value[_caret..]);
        if (CharacterLimit > 0)
            clean = Cut(clean, CharacterLimit - Length(_value));
        if (clean.Length == 0)
            return;
        _value = before + clean + after;
        _caret += clean.Length;
        Show();
        Run(Changes);
    }

    internal void Take(EditKey key)
    {
        switch (key)
        {
            case EditKey.Backspace or EditKey.Delete when DropMarked():
                Run(Changes);
                break;
            case EditKey.Backspace when _caret > 0:
                var from = Before(_caret);
                (_value, _caret) = (_value.Remove(from, _caret - from), from);
                Run(Changes);
                break;
            case EditKey.Delete when _caret < _value.Length:
                _value = _value.Remove(_caret, After(_caret) - _caret);
                Run(Changes);
                break;
            case EditKey.Left: _caret = Before(_caret); break;
            case EditKey.Right: _caret = After(_caret); break;
            case EditKey.Home: _caret = 0; break;
            case EditKey.End: _caret = _value.Length; break;
            case EditKey.Submit when Multiline: Insert("\n"); break;
            case EditKey.Submit:
                Select(null);
                Run(Enters);
                break;
            case EditKey.Cancel:
                Selected = null;
                Run(Cancels);
                break;
        }
        _isMarked = false;
        Show();
    }

    bool DropMarked()
    {
        var isMarked = _isMarked && _value.Length > 0;
        if (isMarked)
            (_value, _caret) = ("", 0);
        _isMarked = false;
        return isMarked;
    }

    protected internal override void OnCreate()
    {
        _created = true;
        if (!Get<Collider>() && Get<Widget>() is { } widget)
            Object.Add<Collider>().Cover(widget);
        if (Label)
            Label.Markup = false;
        Show();
    }

    protected internal override void OnDisable()
    {
        if (!IsSelected)
            return;
        Selected = null;
        Show();
    }

    void Show()
    {
        if (!Label || !_created)
            return;
        _caret = Math.Clamp(_caret, 0, _value.Length);
        var seen = Secret ? new string('●', _value.Length) : _value;
        var isMarked = IsSelected && _isMarked && seen.Length > 0;
        Label.Text = isMarked ? seen : IsSelected ? seen.Insert(_caret, "|") : seen.Length > 0 ? seen : Hint;
        Label.Ground = isMarked ? Marked : null;
    }

    static void Run(List<Action> listeners)
    {
        foreach (var listener in listeners.ToArray())
            World.Guard(listener);
    }

    // Characters as the player counts them: one that is made of several codes is never torn apart.
    static int Length(string text) => new StringInfo(text).LengthInTextElements;
    static string Cut(string text, int length) => length <= 0 ? "" : Length(text) <= length ? text : new StringInfo(text).SubstringByTextElements(0, length);
    string Shorten(string text) => CharacterLimit > 0 ? Cut(text, CharacterLimit) : text;
    int After(int at) => at >= _value.Length ? at : at + StringInfo.GetNextTextElementLength(_value, at);

    int Before(int at)
    {
        var last = 0;
        for (var i = 0; i < at; i = After(i))
            last = i;
        return last;
    }
}
