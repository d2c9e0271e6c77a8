using System.Numerics;

namespace Veylorn;

/// <summary>Shows a model in the picture on its object. A drag that begins there sets the model spinning.</summary>
public sealed class TurningModelPicture : Component
{
    CharaModelWithRenderTexture? _charaModel;
    bool _rotateCharacter;

    public void Show(CharaModelWithRenderTexture model) => (_charaModel, Get<Picture>()!.Texture) = (model, model.GetRenderTexture());

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    void OnDragBegin(int finger, Vector2 at, Vector2 start) => _rotateCharacter = UiCamera.LastHit?.Object == Object;

    void OnDragMove(int finger, Vector2 at, Vector2 delta)
    {
        if (_rotateCharacter)
            _charaModel?.SetRotate(delta.Length(), delta.X > 0 ? -1 : 1);
        _rotateCharacter = false;
    }
}
