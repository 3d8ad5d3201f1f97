using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>The effects' programs on the graphics card, each compiled when it is first drawn with.</summary>
internal sealed unsafe class ShaderStore : IDisposable
{
    public const int PictureSlot = 0;
    public const int SecondSlot = 1;
    public const int MaskSlot = 2;

    private static readonly string[] Names = [.. Enum.GetNames<Effect>().Select(static name => name.ToLowerInvariant())];

    private readonly Dictionary<(string, bool), Program> programs = [];

    /// <summary>Paints the shape of a mask.</summary>
    public Program Cutout => Get("cutout", false);

    public Program Get(Effect effect, bool isMasked) => Get(Names[(int)effect], isMasked);

    /// <summary>Compiles one more program, so that no effect makes the game halt when it first appears. False once all are there.</summary>
    public bool PrepareOne()
    {
        var before = programs.Count;
        for (var i = 0; i < Names.Length * 2 && programs.Count == before; i++)
            if (Effects.ShaderOf((Effect)(i / 2)) == (Effect)(i / 2))
                Get((Effect)(i / 2), i % 2 == 1);
        return programs.Count > before;
    }

    private Program Get(string name, bool isMasked)
    {
        if (!programs.TryGetValue((name, isMasked), out var program))
            programs.Add((name, isMasked), program = Compile(name, isMasked));
        return program;
    }

    public void Dispose()
    {
        foreach (var program in programs.Values)
            Rlgl.UnloadShaderProgram(program.Id);
    }

    private static Program Compile(string effect, bool isMasked)
    {
        var pixel = $"#version 330\n{(isMasked ? "#define MASKED\n" : "")}{Read("pixel")}\n{Read(effect)}";
        fixed (byte* cornerCode = Encoding.UTF8.GetBytes(Read("corner") + '\0'), pixelCode = Encoding.UTF8.GetBytes(pixel + '\0'))
        {
            var program = new Program(Rlgl.LoadShaderCode((sbyte*)cornerCode, (sbyte*)pixelCode));
            if (program.Id == 0 || program.Id == Rlgl.GetShaderIdDefault())
                throw new InvalidOperationException($"The graphics card refuses the effect '{effect}'");
            return program;
        }
    }

    private static string Read(string name)
    {
        using var stream = typeof(ShaderStore).Assembly.GetManifestResourceStream($"{name}.glsl")!;
        return new StreamReader(stream).ReadToEnd();
    }

    internal sealed class Program
    {
        private readonly int setting;
        private readonly int maskPlace;

        public Program(uint id)
        {
            Id = id;
            setting = Find("setting"u8);
            maskPlace = Find("maskPlace"u8);
            Rlgl.EnableShader(id);
            SetSlot("picture"u8, PictureSlot);
            SetSlot("second"u8, SecondSlot);
            SetSlot("mask"u8, MaskSlot);
        }

        public uint Id { get; }

        public void Use(Vector4 value, int maskX, int maskY)
        {
            Rlgl.EnableShader(Id);
            if (setting >= 0)
                Rlgl.SetUniform(setting, &value, (int)ShaderUniformDataType.Vec4, 1);
            if (maskPlace < 0)
                return;
            var place = stackalloc int[] { maskX, maskY };
            Rlgl.SetUniform(maskPlace, place, (int)ShaderUniformDataType.IVec2, 1);
        }

        private void SetSlot(ReadOnlySpan<byte> name, int slot)
        {
            if (Find(name) is >= 0 and var location)
                Rlgl.SetUniform(location, &slot, (int)ShaderUniformDataType.Int, 1);
        }

        private int Find(ReadOnlySpan<byte> name)
        {
            fixed (byte* text = name)
                return Rlgl.GetLocationUniform(Id, (sbyte*)text);
        }
    }
}
