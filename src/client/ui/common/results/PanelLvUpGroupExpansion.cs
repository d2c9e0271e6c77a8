/*
 * Shows the levels of a character's colour powers and lets the hexagon's gauges grow from the old
 * levels to the new ones. SetGroupExpansionLvUp fills the labels and stores a start and an end
 * scale for each colour, and OnFrame blends between them. A tap finishes the screen, or first
 * plays the awareness animation if the player's powers are all at their maximum. The Finish state
 * is set in End.
 */
using System.Numerics;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>A character's colour powers have risen: the gauges of the hexagon grow.</summary>
public sealed class PanelLvUpGroupExpansion : ScreenPresentation
{
    enum eState { LevelUp, Awareness, Finish }

    const float _animTimeMax = 1;

    [Ui] Picture _charaTex;
    [Ui] SceneObject _nullEffectPos;
    /// <summary>All by colour.</summary>
    [Ui] Label[] _labelLvNum, _labelLvMax;
    [Ui] Picture[] _textureIconInk;
    [Ui] SceneObject[] _lvUpAnimation;
    [Ui] GroupExpansionHexagon _hexagon;
    [Ui] ClipPlayer _awarenessAnimation;

    eState _state;
    bool _isAwareness;
    /// <summary>
    /// Both have the same length and are indexed by colour. They are empty until the levels are
    /// set, so ShowGauges does nothing before that.
    /// </summary>
    Vector3[] _startLvScale = [], _endLvScale = [];
    float _animCounter;

    public override bool IsDone() => _state == eState.Finish;

    /// <param name="before">Levels by colour, as the next two.</param>
    public void SetGroupExpansionLvUp(int cid, int[] before, int[] after, int[] max)
    {
        _charaTex.LoadTextureFromBundle("Trimmed_Whole", CharaPicture.Whole(cid), Object);
        for (var i = 0; i < _textureIconInk.Length; i++)
            _textureIconInk[i].LoadTextureFromBundle("Item",
                daItem.GetIconName((int)DataManager.groupExpansion.GetItemCode(i, daGroupExpansion.ItemKind.Normal), daItem.IconSize.Size_M), Object);
        ShowEffect(_nullEffectPos);

        var count = Math.Min(_labelLvNum.Length, (int)daGroupExpansion.AbilityType.Max);
        (_startLvScale, _endLvScale, _animCounter) = (new Vector3[count], new Vector3[count], 0);
        for (var i = 0; i < count; i++)
        {
            var hasRisen = before[i] < after[i];
            // A rise goes before the maximum: from 4 to 5 of 5 is green, and red is for a level
            // that was already full.
            _labelLvNum[i].Text = hasRisen ? $"{green2}{after[i]}{end}" : after[i] == max[i] ? $"{pureRed}{after[i]}{end}" : $"{after[i]}";
            _labelLvMax[i].Text = $"{max[i]}";
            _lvUpAnimation[i].Active = hasRisen;
            (_startLvScale[i], _endLvScale[i]) = (GetLvScale(before[i], max[i]), GetLvScale(after[i], max[i]));
        }
        // Puts the gauges at their old size at once, before the first frame of growth.
        ShowGauges(0);
        _isAwareness = DataManager.user.player?.IsGroupExpansionLvMax(DataManager.chara.getSrcOrOwnCharaId(cid)) == true;
        _showTouchIcon = true;
    }

    /// <summary>How large a gauge is: the first level is worth two, so that it can be seen.</summary>
    public static Vector3 GetLvScale(int level, int maximum)
    {
        // With a maximum of 9, level 0 gives 0, level 1 gives 0.2, level 5 gives 0.6 and level 9
        // gives 1. With a maximum of 1, level 1 gives 1 by the first branch, which avoids dividing
        // by zero.
        var first = 2f / (maximum + 1);
        var scale = level < 2 ? first * level : first + (1 - first) / (maximum - 1) * (level - 1);
        return new(scale, scale, 1);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _hexagon.Initialize(isShowSupport: false, isShowText: false, null);
        _awarenessAnimation.Object.Active = false;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_animCounter >= _animTimeMax)
            return;
        _animCounter += Time.Delta;
        // The counter can pass the end in its last frame, hence the cap. Seconds serve directly as
        // the share only because _animTimeMax is 1; another length would need a division.
        ShowGauges(Math.Min(_animCounter, _animTimeMax));
    }

    protected override void OnTap()
    {
        // The state changes here, so the next tap goes to the other branch and finishes.
        if (_state == eState.LevelUp && _isAwareness)
        {
            _state = eState.Awareness;
            AwaitTap();
            _awarenessAnimation.Object.Active = true;
            _awarenessAnimation.Play();
            PlayJingle();
        }
        else if (_state != eState.Finish)
            Finish();
    }

    protected override void End() => _state = eState.Finish;

    void ShowGauges(float share)
    {
        for (var i = 0; i < _endLvScale.Length; i++)
            _hexagon.GaugeTrans(i)?.LocalScale = Vector3.Lerp(_startLvScale[i], _endLvScale[i], share);
    }
}
