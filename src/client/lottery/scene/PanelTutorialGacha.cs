/*
 * Holds the tutorial's single banner: Initialize stores the callback and loads the picture,
 * OnSelectGacha runs that callback, or nothing before it is set, and GetPointerWorldPos tells the
 * scene where its pointer belongs.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The one banner that the tutorial shows in place of the lottery's menus.</summary>
public sealed class PanelTutorialGacha : Component
{
    [Ui] Picture _gachaBanner;
    [Ui] SceneObject _nullPointerTrans;

    Action? _gachaCallback;

    public static PanelTutorialGacha? Create(SceneObject parent) => Resources.Instantiate<PanelTutorialGacha>("2D/Prefab/Lottery/Panel_TutorialGacha", parent);

    public void Initialize(Action callback)
    {
        _gachaCallback = callback;
        _gachaBanner.LoadTextureFromBundle("Tutorial", "tut_gacha_01", Object);
    }

    public Vector3 GetPointerWorldPos() => _nullPointerTrans.Position;

    public void OnSelectGacha() => _gachaCallback?.Invoke();
}
