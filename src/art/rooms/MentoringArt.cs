/*
 * Paints square pictures of two kinds: a teacher and a student in a scene with a sign (Pair), and
 * a large motif over a captioned plate (Control). Both finish with Border, which must come last to
 * cover whatever reaches the edge. Painters place things by literal coordinates, so changing Size
 * alone would not move them.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The small pictures that explain teachers and students.</summary>
sealed class MentoringArt : ArtRoom
{
    /// <summary>
    /// Teacher and Student are the numbers by which the book is asked for each figure's recipe.
    /// </summary>
    const int Size = 384, Teacher = 1003, Student = 1001;

    public override PictureRule[] Pictures =>
    [
        new("Teacher_Pic01", Size, Size, (i, n, book) => Pair(i, book, Place.Village, "book", Palette.Blue, Pose.Pointing, Pose.Sitting)),
        new("Teacher_Pic02", Size, Size, (i, n, book) => Pair(i, book, Place.Ruins, "swords", Palette.Coral, Pose.Guard, Pose.Strike)),
        new("Teacher_Pic03", Size, Size, (i, n, book) => Pair(i, book, Place.Castle, "gift", Palette.Red, Pose.Greeting with { Mood = Mood.Glad }, Pose.Cheer, isClose: true)),
        new("Teacher_Pic04", Size, Size, (i, n, book) => Pair(i, book, Place.Harbor, "heart", Palette.Rose, Pose.AtHeart with { Mood = Mood.Glad }, Pose.Leaning with { Mood = Mood.Glad })),
        new("Teacher_MenuBar01_ver2", Size, Size, (i, n, book) => Control(i, "book", Palette.Coral, "選單")),
        new("Teacher_MenuBar02_ver2", Size, Size, (i, n, book) => Control(i, "letter", Palette.Rose, "好友")),
        new("Teacher_FriendWindow01", Size, Size, (i, n, book) => Control(i, "crown", Palette.Gold, "尋找師父")),
    ];

    /// <param name="isClose">Seen from near, with the sign large between the two.</param>
    static void Pair(Ink ink, ArtBook book, Place place, string motif, SKColor color, Pose teacher, Pose student, bool isClose = false)
    {
        ink.Distant(far => new Scenery(far, place, Hour.Day).Paint());
        var near = isClose ? 1.35f : 1;
        // The teacher is turned by comparing the whole pose with Pose.Pointing. A pointing pose
        // altered using "with" would no longer be equal, and the figure would face the other way.
        Portraits.Figure(ink, book.Recipe(Teacher), isClose ? 92 : 104, isClose ? 180 : 170, 0.56f * near, teacher, isFacing: teacher != Pose.Pointing);
        Portraits.Figure(ink, book.Recipe(Student), isClose ? 300 : 288, isClose ? 236 : 226, 0.42f * near, student, isFacing: false);
        // The sign is drawn after the figures and so lies over them. Near, its radius is 58 × 1.25
        // = 72.5, reaching y 372.5 of 384; otherwise it sits in the upper right corner.
        var (x, y, size) = isClose ? (192, 300, 1.25f) : (290, 78, 1);
        ink.Shape(Shapes.Oval(x, y, 58 * size), (Palette.White, Palette.Parchment), Palette.Amber, 4);
        Motifs.Draw(ink, motif, color, x, y, 0.84f * size);
        Border(ink);
    }

    static void Control(Ink ink, string motif, SKColor color, string word)
    {
        ink.Box(0, 0, Size, Size, 0, (Palette.Ice, Palette.Sky));
        ink.Glow(192, 140, 150, Palette.White);
        Motifs.Draw(ink, motif, color, 192, 136, 1.7f);
        ink.Shape(Shapes.Box(52, 256, 332, 340, 30), (Palette.Deep.Lit(0.2f), Palette.Deep), Palette.Gold, 5);
        ink.Text(word, 192, 298, 48, Palette.White, room: 250);
        Border(ink);
    }

    static void Border(Ink ink) => ink.Line($"M4,4 H{Size - 4} V{Size - 4} H4 Z", Palette.Amber, 8);
}
