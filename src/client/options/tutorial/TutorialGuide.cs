using System.Numerics;

namespace Veylorn;

/// <summary>
/// Plays a lesson on a real screen. All touches are blocked but for one area over the pointer's target, and the script is
/// held until the screen shows that the player has done what was asked.
/// </summary>
public abstract class TutorialGuide : Component
{
    /// <summary>What a keyword of the script stands for.</summary>
    /// <param name="Offset">The pointer's place from the target's middle; from the screen's without a target.</param>
    protected sealed record Spot(SceneObject? Target, Vector2 Offset, bool FlipX = false, bool FlipY = false);

    protected const string PartC = "Data/Drama/main0-Cv01", PartD = "Data/Drama/main0-Dv01";

    /// <summary>Only a tap ends this hold, never what the screen shows.</summary>
    protected const string UserInput = "UserInput";

    [Ui] protected Widget _dummyTouchObj;

    protected PanelTutorialDialog _panelTutorial;

    /// <summary>What the script waits for; empty while it runs.</summary>
    protected string _holdCommand = "";

    SceneObject? _touchTarget;
    Spot? _pointed;
    bool _isLoading;

    /// <summary>The script has begun and has not ended.</summary>
    protected bool IsPlaying { get; set; }

    public abstract void StartTutorial();

    /// <summary>The screen calls this when the player has done something that a lesson may wait for.</summary>
    public virtual void OnTapGUI()
    {
        _panelTutorial?.HidePanel();
        _dummyTouchObj.Object.Active = false;
    }

    protected abstract Spot? Locate(string keyword);
    protected abstract void SequenceCommand(string command);

    /// <summary>Whether the screen shows what the script waits for.</summary>
    protected abstract bool IsMet(string hold);

    /// <summary>The script is through, and the next section is the current one.</summary>
    protected abstract void OnDramaEnd();

    protected void Load(string script)
    {
        Object.Active = true;
        if (!_panelTutorial)
            _panelTutorial = PanelTutorialDialog.Create(Object);
        _panelTutorial.LoadDramaData(Resources.LoadText(script), $"{TutorialManager.GetCurrentChapterNo()}");
        _panelTutorial.EnableTouchBlock(true);
        (_isLoading, IsPlaying, _holdCommand, _dummyTouchObj.Object.Active) = (true, false, "", false);
    }

    protected override void OnFrame()
    {
        if (_isLoading && _panelTutorial.IsTextureReady())
        {
            (_isLoading, IsPlaying) = (false, true);
            _panelTutorial.StartEvent(Object);
        }
        if (IsPlaying && _holdCommand != "" && IsMet(_holdCommand))
            Release();
        CheckEnd();
    }

    /// <summary>Targets slide in, scroll, and move with the window's width.</summary>
    protected override void OnLate()
    {
        if (_pointed is { Target: { } target } spot && target && _panelTutorial && _panelTutorial.IsPointerActive())
            PlacePointer(spot);
        if (!_touchTarget || !_dummyTouchObj.Object.Active)
            return;
        var area = AreaOf(_touchTarget);
        _dummyTouchObj.Object.LocalPosition = area.Center with { Z = 0 };
        _dummyTouchObj.SetSize((int)area.Size.X, (int)area.Size.Y);
    }

    protected void CheckEnd()
    {
        if (!IsPlaying || !_panelTutorial.IsEnd())
            return;
        IsPlaying = false;
        TutorialManager.NextChapter();
        OnDramaEnd();
    }

    protected void Release()
    {
        // What was asked is done; a click on it would do it once more.
        (_holdCommand, _dummyTouchObj.Object.Active) = ("", false);
        _panelTutorial.ResumeTutorialEvent();
    }

    void HoldTutorialDrama(string cmd) => _holdCommand = cmd;

    protected virtual void SetPointerIcon(string keyword) => PlacePointer(_pointed = Locate(keyword) ?? new(null, Vector2.Zero));

    void PlacePointer(Spot spot)
    {
        var from = spot.Target ? AreaOf(spot.Target).Center : Vector3.Zero;
        _panelTutorial.SetPointer(Object.FromLocal(from + new Vector3(spot.Offset, 0)), spot.FlipX, spot.FlipY, globalPosition: true);
    }

    void DisableInputExcept(string keyword)
    {
        _touchTarget = Locate(keyword)?.Target;
        _dummyTouchObj.Object.Active = _touchTarget != null;
        if (_touchTarget)
        {
            if (_touchTarget.Get<Button>() is { } button)
                button.IsEnabled = true;
            return;
        }
        // With nothing to tap the player would be locked in.
        DebugUtils.LogError($"The lesson's target \"{keyword}\" is not on the screen");
        _panelTutorial.EnableTouchBlock(false);
    }

    void OnTapDummyObj()
    {
        if (!_touchTarget)
            return;
        if (_touchTarget.GetBelow<Button>(inactive: false) is { Clicks.Count: > 0 } button)
            button.Click();
        else
            _touchTarget.GetBelow<Collider>(inactive: false)?.Click();
    }

    /// <summary>Where a finger meets the target, in the guide's own space.</summary>
    Bounds AreaOf(SceneObject target)
    {
        if (target.GetBelow<Collider>(inactive: false) is not { } box)
            return Bounds.Of(target, Object) is { IsEmpty: false } seen ? seen : Bounds.Empty.With(Object.ToLocal(target.Position));
        return Bounds.Empty.With(Object.ToLocal(box.Object.FromLocal(box.Center - box.Size / 2))).With(Object.ToLocal(box.Object.FromLocal(box.Center + box.Size / 2)));
    }
}
