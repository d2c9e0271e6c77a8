/*
 * Keeps one counter for each type of beaten enemy, with the label's text as the store of the
 * count. Initialize hides the whole and writes "0"; UpdateItemNum reads that text back, adds one
 * and shows the icon, so the label must hold a number before it is called.
 */
namespace Veylorn;

/// <summary>Counts the beaten enemies that give event points.</summary>
public sealed class TargetInfo : Component
{
    public enum TargetType { Normal, Rare, MAX }

    /// <summary>What the result tells of them: the kind of points, and what each type brought.</summary>
    public sealed class TargetTreasure
    {
        public int point_id;
        public TargetTreasureData? normal, rare;

        /// <summary>
        /// Null, a count of zero or a value of zero all answer false.
        /// </summary>
        public bool haveNormal() => normal is { cnt: > 0, val: > 0 };
        public bool haveRare() => rare is { cnt: > 0, val: > 0 };
    }

    /// <summary>So many enemies gave so many points.</summary>
    public sealed class TargetTreasureData
    {
        public int cnt, val;
    }

    [Ui] SceneObject _baseSprite;
    [Ui] Sprite[] _targetIcon, _targetType;
    [Ui] Label[] _counterText;

    public static string IconOf(bool rare) => rare ? "btl_gui_TargetEvent_icon02" : "btl_gui_TargetEvent_icon01";

    protected override void OnCreate() => Initialize();

    public void Initialize()
    {
        _baseSprite.Active = false;
        for (var i = 0; i < _counterText.Length; i++)
            (_targetIcon[i].Object.Active, _counterText[i].Text) = (false, "0");
    }

    public void UpdateItemNum(TargetType type)
    {
        var i = (int)type;
        // As an unsigned number a negative index turns huge, so one comparison refuses both ends;
        // with two labels, MAX (2) is refused too.
        if ((uint)i >= _counterText.Length)
            return;
        Sfx.Play("SE_ENEMY_COUNT");
        _baseSprite.Active = _targetIcon[i].Object.Active = true;
        _counterText[i].Text = $"{int.Parse(_counterText[i].Text) + 1}";
        _targetIcon[i].SpriteName = IconOf(type == TargetType.Rare);
        _targetType[i].SpriteName = $"btl_gui_TargetEvent_cursor_0{DataManager.battle.mopupTarget?.target_point_id ?? 1}";
    }
}
