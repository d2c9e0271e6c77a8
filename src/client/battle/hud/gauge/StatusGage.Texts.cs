using System.Numerics;

namespace Veylorn;

// Texts and popups wait their turn, so that a flurry of blows stays readable.
public sealed partial class StatusGage
{
    public const string PlainText = "2D/Prefab/Battle/TxtDamage", SystemText = PlainText + "SystemFont", DearText = PlainText + "Dear";
    const float TextGap = 0.25f, PopupGap = 0.5f, ResultRise = 0.5f;

    /// <summary>From the middle of a gauge of plain size to that of its unit's face, and from there to the face's edges.</summary>
    static readonly Vector2 Face = new(0, -48), HalfFace = new(30, 30);

    /// <summary>So low begins a text that its rise ends under the gauge.</summary>
    const float TextDrop = 18;

    readonly Queue<TxtDamage> _damageQueue = [];
    readonly Queue<StatusMessage> _statusQueue = [];
    readonly List<TxtDamage> _dispTxtDamageObj = [];
    readonly List<StatusMessage> _dispStatusMessageObj = [];
    float _counter = -1, _counterStat = -1;

    /// <param name="mark">A letter for the kind of weapon that the unit is weak to.</param>
    /// <returns>None when the unit is hidden.</returns>
    public TxtDamage? SetResultText(
        string text, Color color, float scale = 1, eMoveType move = default, eIconType icon = default, string? mark = null,
        eTextAnim anim = default, string template = PlainText)
    {
        if (!_objGageBase.IsLive || BattleManager.Get()?.getTxtDamage(template) is not { } made)
            return null;
        Adopt(made.Object);
        made.SetDamageTxt(text, color, scale, move, icon, mark, anim);
        (made.ParentGage, made.TemplatePath) = (this, template);
        _damageQueue.Enqueue(made);
        return made;
    }

    public TxtDamage? SetResultText_SystemFont(
        string text, Color color, float scale = 1, eMoveType move = default, eIconType icon = default, string? mark = null, eTextAnim anim = default) =>
        SetResultText(text, color, scale, move, icon, mark, anim, SystemText);

    public void SetResultTextDispTime(string text, Color color, float seconds) => Keep(SetResultText(text, color), seconds, lift: 52);

    public void SetResultDearTextDispTime(string text, Color color, float seconds) => Keep(SetResultText(text, color, template: DearText), seconds, lift: 108);

    /// <summary>Above the gauge, which shows the experience meanwhile. What comes a moment later must keep clear of what has begun to rise.</summary>
    static void Keep(TxtDamage? made, float seconds, int lift)
    {
        made?.SetAnimationParameter(seconds, ResultRise, false);
        made?.StandAbove(lift);
    }

    /// <returns>None, too, when an equal number counts one more instead.</returns>
    public TxtDamage? SetResultDamage(
        CharaBehavior? attacker, int damage, Color color, float scale, eMoveType move, eIconType icon, string? mark, eTextAnim anim,
        string template = PlainText)
    {
        foreach (var shown in _dispTxtDamageObj)
            if (shown.mergeCheck(attacker, damage, icon))
                return null;
        foreach (var waiting in _damageQueue)
            if (waiting.mergeCheck(attacker, damage, icon))
                return null;
        var made = SetResultText($"{damage}", color, scale, move, icon, mark, anim, template);
        made?.setDamageNumber(attacker, damage, icon);
        return made;
    }

    /// <param name="invalid">The unit has resisted it.</param>
    public void SetResultStatus(eStatusType kind, bool invalid = false)
    {
        foreach (var shown in _dispStatusMessageObj)
            if (shown.mergeCheck(kind, invalid))
                return;
        foreach (var waiting in _statusQueue)
            if (waiting.mergeCheckPreCreate(kind))
                return;
        SetResultStatus_sub(kind, invalid);
    }

    public void SetResultStatus_sub(eStatusType kind, bool invalid)
    {
        if (!_objGageBase.IsLive || BattleManager.Get()?.getStatusMessage() is not { } popup)
            return;
        Adopt(popup.Object);
        popup.SetStatus(kind, invalid);
        popup.ParentGage = this;
        _statusQueue.Enqueue(popup);
    }

    void Adopt(SceneObject child)
    {
        child.SetParent(Object);
        child.ResetLocal();
        child.SetLayer(Object.Layer);
    }

    public void destTxtDamage(TxtDamage text) => _dispTxtDamageObj.Remove(text);
    public void destStatusMessage(StatusMessage popup) => _dispStatusMessageObj.Remove(popup);

    void UpdateTexts()
    {
        if (_counter >= 0)
            _counter -= Time.Delta;
        else if (_damageQueue.TryDequeue(out var text) && !text.IsDestroy)
        {
            // A number hasn't risen far enough yet for the next one to be read below it: they take turns on both sides.
            if (!text.StandsAbove && _dispTxtDamageObj.FindLast(static shown => !shown.StandsAbove) is { } last)
            {
                if (last.Side == 0)
                    last.StandAside(-1);
                text.StandAside(-last.Side);
            }
            text.Show(new(0, -TextDrop, 0));
            _counter = TextGap;
            _dispTxtDamageObj.Add(text);
        }
    }

    void UpdatePopups()
    {
        if (_statusQueue.Count == 0)
            return;
        _counterStat -= Time.Delta;
        if (_counterStat >= 0)
            return;
        var popup = _statusQueue.Dequeue();
        popup.Show(new(0, IsFaceBehind() ? -StatusMessage.Lift : 0, 0));
        _counterStat = PopupGap;
        _dispStatusMessageObj.Add(popup);
    }

    /// <summary>Whoever stands behind is seen just above this gauge. There a popup covers the bar for its moment instead.</summary>
    bool IsFaceBehind()
    {
        var popup = Object.LocalPosition.AsVector2() + new Vector2(0, StatusMessage.Lift);
        foreach (var child in Object.Parent!.Children)
            if (child != Object && child.IsLive && child.Get<StatusGage>() is { } other)
            {
                var apart = Vector2.Abs(child.LocalPosition.AsVector2() + Face * other._gaugeScale - popup);
                var touching = HalfFace * other._gaugeScale + StatusMessage.HalfSize;
                if (apart.X < touching.X && apart.Y < touching.Y)
                    return true;
            }
        return false;
    }

    /// <summary>Drops what waits.</summary>
    public void ClearDispQueue()
    {
        while (_statusQueue.TryDequeue(out var popup))
            popup.DestroyStatusObject();
        while (_damageQueue.TryDequeue(out var text))
            text.DestroyDamageObject();
    }

    /// <summary>Drops what is seen.</summary>
    public void clearTextDamage()
    {
        foreach (var text in _dispTxtDamageObj)
            text.DestroyDamageObject();
        foreach (var popup in _dispStatusMessageObj)
            popup.DestroyStatusObject();
        _dispTxtDamageObj.Clear();
        _dispStatusMessageObj.Clear();
    }
}
