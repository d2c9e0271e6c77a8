/*
 * Colours the sprites of a row by asking QuestHeaderItem.GetColor for the title, light or dark
 * shade of one colour type. SetColor can be called again to repaint the row.
 */
namespace Veylorn;

/// <summary>Paints the plates of a quest's row in the colours of its kind.</summary>
public sealed class QuestContentsItemColor : Component
{
    [Ui] Sprite[] _spriteTitleBase, _spriteAPBase1, _spriteAPBase2, _spriteDifficultyBase1, _spriteDifficultyBase2;
    [Ui(Optional = true)] Sprite[]? _spriteBorderTimeBase1, _spriteBorderTimeBase2;
    [Ui(Optional = true)] Sprite? _spriteCondition;

    public void SetColor(QuestHeaderItem.ColorType colorType)
    {
        Paint(_spriteTitleBase, 0);
        Paint(_spriteAPBase1, 1);
        Paint(_spriteAPBase2, 2);
        Paint(_spriteDifficultyBase1, 3);
        Paint(_spriteDifficultyBase2, 4);
        // The time plates borrow 1 and 4, which give the same light and dark shades as the AP
        // plates.
        Paint(_spriteBorderTimeBase1, 1);
        Paint(_spriteBorderTimeBase2, 4);
        _spriteCondition?.Color = QuestHeaderItem.GetColor(colorType, 1);

        void Paint(Sprite[]? sprites, int index)
        {
            // Rows without the optional plates have null here and are passed over.
            foreach (var sprite in sprites ?? [])
                sprite.Color = QuestHeaderItem.GetColor(colorType, index);
        }
    }
}
