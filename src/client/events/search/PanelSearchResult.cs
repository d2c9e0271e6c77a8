/*
 * Shows how a finished search went and lets the character's experience gauge run up to its new
 * state. Show takes grade, text and growth from the store and sets the range of the gauge, which
 * OnFrame then moves. Closing through Cancel calls the finished callback, which opens the next
 * window.
 */
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>The character is back: how well the search went, and what it has learned.</summary>
[Unbuilt("the staged presentation, and the level-up screen with its supporter ability and new quest")]
public sealed class PanelSearchResult : SearchWindow
{
    /// <summary>
    /// Indexed by the result type. Type 0, nothing found, gets a plain dialog in
    /// PanelSearchMaterial instead of this window.
    /// </summary>
    public static readonly string[] GradeTexts = ["", "成功", "大成功！", "超成功！！"];

    [Ui] Picture _chara;
    [Ui] Label _grade, _resultText, _exp, _level;
    [Ui] Sprite _gauge;
    Action _finished = null!;
    /// <summary>
    /// Measured in levels: the whole part is the level and the fraction fills the gauge.
    /// </summary>
    float _position, _target, _speed;

    public static void Open(SceneObject parent, Action finished)
    {
        var window = Open<PanelSearchResult>("Search_Result", parent);
        window._finished = finished;
        window.Show();
    }

    /// <summary>
    /// Going back also leads on to the next step. Leave returns true once, so a second press cannot
    /// call _finished again.
    /// </summary>
    protected override void Cancel()
    {
        if (Leave("SE_FIX"))
            _finished();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // The cap keeps a long frame from running past the target. At a whole level the fraction
        // is 0, so the gauge starts again from empty.
        _position = Math.Min(_target, _position + _speed * Time.Delta);
        _gauge.FillAmount = _position % 1;
    }

    void Show()
    {
        Play($"SE_SUCCESS_0{Store.getResultType()}");
        (_grade.Text, _resultText.Text, _exp.Text) = (GradeTexts[Store.getResultType()], Store._rewardText ?? "", $"EXP+{Store._expData?.exp}");
        // Without growth data the grade, text and experience stand as set above, and the gauge
        // stays at 0.
        if (Store._charaResult is not { prev: { } before, now: { } after } growth)
            return;
        _chara.LoadTextureFromBundle("Trimmed_Whole", $"cha_2d_whole_{growth.charaID:D5}");
        (_position, _target) = (before.lv + before.expRate, after.lv + after.expRate);
        // The whole distance is covered in one unit of Time.Delta, however long it is. From level
        // 12 at 0.4 to level 14 at 0.1 the speed is 1.7, and the gauge empties twice on the way.
        _speed = _target - _position;
        // A rise comes before the maximum: going from 9 to 10 of 10 reads LEVEL UP, while staying
        // at 10 of 10 reads LEVEL MAX.
        _level.Text = after.lv > before.lv
            ? $"LEVEL UP!　Lv {after.lv} / {after.maxlv}\nHP {after.hp}(+{after.hp - before.hp})　ATK {after.atk}(+{after.atk - before.atk})"
            : after.lv == after.maxlv ? "LEVEL MAX" : $"Lv {after.lv} / {after.maxlv}";
    }
}
