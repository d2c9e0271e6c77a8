namespace Veylorn.Art;

sealed partial class Person
{
    const string RoundFace = "M-78,-34 C-84,14 -78,46 -48,74 C-30,90 -14,95 0,95 C14,95 30,90 48,74 C78,46 84,14 78,-34 C74,-96 -74,-96 -78,-34 Z";
    const string SlimFace = "M-77,-34 C-83,16 -75,48 -44,77 C-27,92 -12,97 0,97 C12,97 27,92 44,77 C75,48 83,16 77,-34 C73,-96 -73,-96 -77,-34 Z";
    const string BroadFace = "M-78,-34 C-82,18 -78,46 -62,68 C-50,86 -22,97 0,97 C22,97 50,86 62,68 C78,46 82,18 78,-34 C74,-96 -74,-96 -78,-34 Z";

    string FaceShape => who.Build switch { Build.Sturdy => BroadFace, Build.Child => RoundFace, _ => SlimFace };

    void Head(Mood mood)
    {
        Ears();
        var face = Shapes.Svg(FaceShape);
        ink.Shape(face, (_skin.Lit(0.25f), _skin, _skin.Mix(_skinShade, 0.25f)), _skinLine, 3.2f);
        using (ink.Inside(face))
        {
            // The fringe's shadow lies on the forehead.
            using (ink.At(0, 11))
                ink.Fill(FringePath(), _skinShade.Clear(0.55f));
            ink.Soft(Shapes.Oval(0, 104, 56, 14), _skinShade.Clear(0.5f), 7);
            foreach (var side in Sides)
                ink.Soft(Shapes.Oval(side * 50, 50, 15, 8.5f), Palette.Hex(0xFF6F7D).Clear(IsWoman ? 0.5f : 0.32f), 5);
        }
        Marks(under: true);
        foreach (var side in Sides)
            using (ink.At(side * 37, 22, 1, 0, side))
                Eye(mood);
        ink.Line("M-1,42 Q4,47 -1,49", _skinLine.Clear(0.75f), 2.4f);
        using (ink.At(0, 68))
            Mouth(mood);
        Marks(under: false);
        FrontHair();
        foreach (var side in Sides)
            using (ink.At(side * 38, -17, 1, 0, side))
                Brow(mood);
        Headgear();
        if (mood == Mood.Startled)
            ink.Shape("M64,-26 C54,-8 53,5 64,5 C75,5 74,-8 64,-26 Z", (Palette.White, Palette.Hex(0x8FD0F5)), Palette.Hex(0x3F7FB8), 2.4f);
    }

    static readonly float[] Sides = [-1, 1];

    /// <summary>An eye whose outer corner is on the right.</summary>
    void Eye(Mood mood)
    {
        // Opening, lash above it and how tall the iris stands in it.
        var (white, lash, tall) = (mood == Mood.Startled ? EyeShape.Wide : who.Face.Eyes) switch
        {
            EyeShape.Keen => ("M-19,0 C-15,-17 8,-23 21,-12 C21,4 12,16 -1,17 C-12,17 -18,9 -19,0 Z", "M-21,2 C-18,-18 8,-29 27,-19 C25,-14 23,-11 20,-9 C8,-19 -12,-15 -21,2 Z", 18f),
            EyeShape.Gentle => ("M-19,-4 C-13,-21 12,-21 20,-2 C19,12 10,20 -1,20 C-13,19 -19,9 -19,-4 Z", "M-21,-2 C-16,-25 14,-28 25,4 C21,2 19,0 18,-2 C11,-17 -12,-17 -21,-2 Z", 19f),
            EyeShape.Calm => ("M-18,-1 C-12,-12 12,-14 20,-5 C19,8 11,15 -1,15 C-12,15 -17,8 -18,-1 Z", "M-21,0 C-14,-18 14,-21 25,-9 C22,-6 21,-4 19,-3 C10,-10 -10,-10 -21,0 Z", 16f),
            EyeShape.Wide => ("M-20,-2 C-16,-26 14,-27 21,-5 C21,13 12,22 0,22 C-13,22 -20,12 -20,-2 Z", "M-22,0 C-18,-31 16,-34 27,-10 C23,-8 22,-6 20,-4 C12,-22 -12,-22 -22,0 Z", 22f),
            _ => ("M-19,-1 C-15,-23 13,-24 20,-5 C20,12 11,21 0,21 C-12,21 -19,11 -19,-1 Z", "M-21,1 C-17,-28 15,-31 26,-11 C23,-8 21,-6 19,-4 C11,-19 -12,-19 -21,1 Z", 20f),
        };
        var color = who.Face.EyeColor;
        var dark = _hair.Mix(Palette.Hex(0x2A1632), 0.78f);
        if (mood == Mood.Glad)
        {
            ink.Line("M-17,6 C-10,-12 10,-12 18,5", dark, 5.5f);
            return;
        }
        // Narrowed in anger.
        using var lids = ink.At(0, 0, mood == Mood.Cross ? 0.84f : 1, 0, 1);
        ink.Fill(white, (Palette.Hex(0xD9DEF0), Palette.White));
        using (ink.Inside(white))
        using (ink.At(0, mood == Mood.Sad ? 3 : 0, mood == Mood.Startled ? 0.68f : 1))
        {
            ink.Oval(1, 0, 15.5f, tall, color.Shaded(0.62f));
            ink.Oval(1, 0.5f, 13.6f, tall - 2, (color.Shaded(0.55f), color, color.Turned(0, 1.25f, 1.42f)));
            ink.Oval(1, -1, 6.2f, tall * 0.48f, color.Shaded(0.78f));
            ink.Oval(1, tall * 0.62f, 9, tall * 0.26f, Palette.White.Clear(0.4f));
            ink.Fill("M-24,-30 L26,-30 L26,-9 Q2,-19 -24,-2 Z", Palette.Hex(0x2A1650).Clear(0.28f));
        }
        ink.Fill(lash, dark);
        ink.Line("M-9,20 Q2,24 13,17", _skinLine.Clear(0.55f), 1.8f);
        ink.Line("M-12,-27 Q4,-35 18,-25", _skinLine.Clear(0.4f), 1.6f);
        if (IsWoman)
            ink.Fill("M19,-10 Q27,-13 31,-20 Q29,-9 21,-4 Z", dark);
        // The light comes from the left on both eyes: the right one is drawn mirrored back.
        var left = ink.Canvas.TotalMatrix.ScaleX < 0 ? 1 : -1;
        ink.Oval(1 + left * 5.5f, -8, 5, 6, Palette.White);
        ink.Dot(1 - left * 6, 9, 2.6f, Palette.White.Clear(0.9f));
    }

    void Brow(Mood mood)
    {
        // The outer end is on the right: it sinks with a positive angle.
        var (y, tilt) = mood switch
        {
            Mood.Glad => (-4, -6),
            Mood.Bold => (0, -10),
            Mood.Cross => (5, -16),
            Mood.Startled => (-10, 6),
            Mood.Sad => (-3, 24),
            _ => (0, 0),
        };
        using var _ = ink.At(0, y, 1, tilt);
        var shape = mood switch { Mood.Cross => BrowShape.Bold, Mood.Startled or Mood.Sad => BrowShape.Soft, _ => who.Face.Brows };
        ink.Fill(shape switch
        {
            BrowShape.Straight => "M-17,2 Q2,-5 20,-4 Q4,0 -16,6 Z",
            BrowShape.Bold => "M-19,0 Q0,-9 22,-5 Q4,2 -17,8 Z",
            BrowShape.Raised => "M-16,-2 Q2,-13 20,-4 Q4,-8 -15,2 Z",
            _ => "M-16,2 Q2,-8 19,-1 Q3,-3 -15,5 Z",
        }, _hair.Shaded(mood >= Mood.Cross ? 0.62f : 0.45f));
    }

    void Mouth(Mood mood)
    {
        var (line, inside) = (Palette.Hex(0x7A2B3C), Palette.Hex(0x8E2B41));
        switch (mood)
        {
            case Mood.Cross:
                ink.Shape("M-14,11 Q0,-9 14,9 Q0,14 -14,11 Z", inside, line, 2.4f);
                return;
            case Mood.Startled:
                ink.Shape(Shapes.Oval(0, 5, 7, 9.5f), inside, line, 2.4f);
                return;
            case Mood.Sad:
                ink.Line("M-11,6 Q0,-3 11,6", line, 2.8f);
                return;
        }
        var shape = mood switch { Mood.Glad => MouthShape.Open, Mood.Bold when who.Face.Mouth is not MouthShape.Smirk => MouthShape.Grin, _ => who.Face.Mouth };
        switch (shape)
        {
            case MouthShape.Open:
                const string Opening = "M-14,-4 Q0,0 14,-4 C14,10 7,15 0,15 C-7,15 -14,10 -14,-4 Z";
                ink.Fill(Opening, inside);
                using (ink.Inside(Opening))
                {
                    ink.Oval(0, 15, 9, 7, Palette.Hex(0xF58A8F));
                    ink.Fill("M-11,-5 L11,-5 L9,0.5 Q0,2.5 -9,0.5 Z", Palette.White);
                }
                ink.Line("M-16,-5 Q0,0 16,-5", line, 2.4f);
                break;
            case MouthShape.Grin:
                ink.Shape("M-15,-3 Q0,1 15,-4 Q11,9 0,9 Q-11,9 -15,-3 Z", Palette.White, line, 2.2f);
                break;
            case MouthShape.Small:
                ink.Line("M-6,1 Q0,4 6,1", line, 2.8f);
                break;
            case MouthShape.Smirk:
                ink.Line("M-10,3 Q4,6 13,-3", line, 2.8f);
                break;
            case MouthShape.Cat:
                ink.Line("M-12,-2 Q-7,5 0,0 Q7,5 12,-2", line, 2.6f);
                break;
            default:
                ink.Line("M-13,-2 Q0,8 13,-2", line, 2.8f);
                break;
        }
        if (IsWoman && shape is not MouthShape.Open and not MouthShape.Grin)
            ink.Soft(Shapes.Oval(0, 7, 6, 2), Palette.Rose.Clear(0.4f), 1.5f);
    }

    void Ears()
    {
        foreach (var side in Sides)
            using (ink.At(side * 78, 18, 1, 0, side))
                switch (who.Face.Ears)
                {
                    case EarShape.Pointed:
                        ink.Shape("M-6,-14 C10,-24 36,-30 52,-34 C44,-12 22,18 -4,20 Z", (_skin.Lit(0.1f), _skin), _skinLine, 3);
                        ink.Fill("M2,-8 C14,-16 28,-20 38,-24 C30,-10 18,6 4,10 Z", _skinShade.Clear(0.6f));
                        break;
                    default:
                        ink.Shape("M-6,-16 C10,-22 18,-8 13,6 C10,18 2,24 -6,20 Z", _skin, _skinLine, 3);
                        ink.Line("M2,-8 Q9,-4 4,8", _skinShade, 2.5f);
                        break;
                }
    }

    void Marks(bool under)
    {
        switch (who.Face.Mark)
        {
            case FaceMark.Freckles when under:
                foreach (var (x, y) in new[] { (-52f, 44f), (-43f, 48f), (-58f, 51f), (-49f, 55f), (52f, 44f), (43f, 48f), (58f, 51f), (49f, 55f) })
                    ink.Dot(x, y, 1.9f, _skinLine.Clear(0.55f));
                break;
            case FaceMark.Mole when under:
                ink.Dot(24, 62, 2.2f, _skinLine);
                break;
            case FaceMark.Scar when under:
                ink.Line("M42,-4 L52,54", Palette.Hex(0xB6566A).Clear(0.8f), 3.5f);
                ink.Line("M40,12 L54,8 M42,34 L57,30", Palette.Hex(0xB6566A).Clear(0.8f), 2.2f);
                break;
            case FaceMark.Paint when under:
                foreach (var side in Sides)
                    ink.Fill(side < 0 ? "M-68,40 L-42,50 L-66,48 Z M-66,52 L-44,57 L-62,60 Z" : "M68,40 L42,50 L66,48 Z M66,52 L44,57 L62,60 Z", who.Clothes.Main);
                break;
            case FaceMark.Beard when under:
                const string Cheeks = "M-86,8 C-78,34 -72,50 -54,60 C-38,67 -26,51 0,52 C26,51 38,67 54,60 C72,50 78,34 86,8";
                ink.Shape("M-34,82 C-24,96 -22,104 -10,101 C-4,100 -3,110 2,114 C5,108 6,102 13,101 C22,101 26,94 34,82 Z", (_hair, _hair.Shaded(0.25f)), _hairLine, 3);
                using (ink.Inside(FaceShape))
                {
                    ink.Fill(Cheeks + " L90,110 L-90,110 Z M19,65 C10,61 -10,61 -19,65 C-13,81 13,81 19,65 Z", (_hair.Lit(0.12f), _hair, _hair.Shaded(0.25f)));
                    ink.Line(Cheeks, _hairLine.Clear(0.55f), 2.4f);
                    ink.Line("M-62,62 C-56,72 -48,80 -40,84 M62,62 C56,72 48,80 40,84 M-8,84 L-6,92 M8,84 L6,92", _hairLine.Clear(0.4f), 2.4f);
                }
                break;
            case FaceMark.Moustache when under:
                ink.Shape("M0,56 C-12,50 -24,58 -34,54 C-30,68 -10,68 0,61 C10,68 30,68 34,54 C24,58 12,50 0,56 Z", (_hair.Lit(0.1f), _hair.Shaded(0.2f)), _hairLine, 2);
                break;
            case FaceMark.Glasses when !under:
                foreach (var side in Sides)
                {
                    ink.Dot(side * 37, 24, 27, Palette.Ice.Clear(0.16f));
                    ink.Line(Shapes.Oval(side * 37, 24, 27), Palette.Hex(0x6A4A36), 3.6f);
                    ink.Line(Shapes.Oval(side * 37, 23.4f, 27), Palette.Gold, 1.8f);
                }
                ink.Line("M-10,22 Q0,16 10,22", Palette.Hex(0x8A6132), 3.2f);
                break;
            case FaceMark.Patch when !under:
                ink.Line("M-80,-26 Q0,-6 82,30", Palette.Ink, 4);
                ink.Shape("M16,4 Q38,-8 62,8 Q62,40 40,46 Q18,40 16,4 Z", (Palette.Hex(0x5A4668), Palette.Ink), Palette.Ink, 2);
                break;
        }
    }
}
