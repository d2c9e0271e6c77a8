/*
 * Shows one area of the world's map as an icon with its name, a count of notifications and, where
 * the player's rank is too low, the rank it asks for. Initialize fills it from the area's info;
 * SetIcon goes first because the later steps place themselves by the sprite's height. SetCap
 * settles _isOpen, which SetNextIcon reads, so the mark for the next quest must come after
 * Initialize.
 */
namespace Veylorn;

/// <summary>An area on the world's map. Its owner hears "SelectArea" with its object.</summary>
public sealed class AreaIcon : Component
{
    static readonly Color _disabledColor = new(0.35f, 0.35f, 0.35f);

    [Ui] Button _btnIcon;
    [Ui] Collider _collider;
    [Ui] Sprite _sprite, _plate;
    [Ui] Label _labelName, _questNum;
    [Ui] SceneObject _nullName, _nullCounter, _nullNext;

    SceneObject? _parentObj;
    bool _isOpen;

    public bool IsAreaOpen() => _isOpen;

    public void Initialize(SceneObject parent, daAreaInfo info)
    {
        _parentObj = parent;
        Object.LocalPosition = new(info.xpos, info.ypos, 0);
        SetIcon(info.icon);
        SetLabel(info.name);
        SetQuestNum(info.notifications);
        SetCap(info);
    }

    public void SetIcon(int type)
    {
        _sprite.Enabled = type != 0;
        if (type == 0)
            return;
        _sprite.SpriteName = $"map_icon_{type:D2}";
        // The sprite needs its picture's size before the touch box is measured: a height of 100
        // gives a box 130 high centred at -15, reaching from 50 above the middle to 80 below.
        _sprite.SetPixelSize();
        // The name below it takes touches, too.
        (_collider.Size, _collider.Center) = (new(Math.Max(_sprite.Width, _plate.Width), _sprite.Height + 30, 1), new(0, -15, 0));
    }

    public void SetLabel(string txt) => (_labelName.Text, _nullName.LocalY) = (txt, -_sprite.Height / 2f);
    public void SetQuestNum(int num) => (_nullCounter.Active, _questNum.Text, _nullCounter.LocalY) = (num != 0, StringUtil.IntToString(num), _sprite.Height / 4f);

    /// <summary>An area that isn't reached or isn't open yet is small and nameless; one that wants a higher rank is grey, and says which.</summary>
    public void SetCap(daAreaInfo info)
    {
        var isShown = info.enable && info.open >= 0 && info.open <= DataManager.getServerTime();
        // Without a player the comparison is false, so the area isn't greyed.
        var lacksRank = isShown && DataManager.user.player?.lv < info.rank;
        if (lacksRank)
            SetKeyIcon(info.rank);
        // A grey icon keeps its collider, so a tap still gets through and PanelHome.SelectArea can
        // answer with the rank that is needed.
        _nullName.Active = _collider.Enabled = isShown;
        _btnIcon.NormalColor = lacksRank ? _disabledColor : Color.White;
        _btnIcon.Object.LocalScale = isShown ? new(1) : new(0.5f, 0.5f, 1);
        _btnIcon.UpdateColor();
        _isOpen = isShown && !info.isCapped();
    }

    public void SetKeyIcon(int rank)
    {
        var key = Templates.Create("2D/Prefab/Map/Null_CapIcon", _btnIcon.Object);
        key?.GetBelow<Label>()?.Text = StringUtil.IntToString(rank);
        key?.LocalY = 5 - _sprite.Height / 2f;
    }

    public void SetNextIcon()
    {
        if (!_isOpen)
            return;
        Templates.Create("2D/Prefab/Map/Null_NextIcon", _nullNext)?.Name = "NextIcon";
        _nullNext.LocalY = _sprite.Height / 2f - 24;
    }

    public new void Destroy()
    {
        Object.Active = false;
        Object.Destroy();
    }

    public void Tap()
    {
        Sfx.Play("SE_FIX");
        // The receiver gets the object, not an id; PanelHomeMap.SelectArea reads the area's id
        // from the object's name.
        _parentObj?.Send("SelectArea", Object);
    }
}
