using System.Text;
using System.Text.RegularExpressions;

namespace Blueline.Desktop;

/// <summary>
/// One file of the folder "shaders", compiled behind Common.glsl for one variant. Its uniforms whose names begin with "_" are
/// a material's properties.
/// </summary>
sealed unsafe class Shader
{
    const int TextRoom = 4096;

    readonly uint program = Gl.CreateProgram();
    readonly Dictionary<string, Uniform> uniforms = [];

    public readonly List<Uniform> Values = [];

    /// <summary>The material's textures, by unit.</summary>
    public readonly List<Picture> Textures = [];

    /// <summary>The view whose values it was last given.</summary>
    public int ViewNumber = -1;

    public Shader(string name, Variant variant)
    {
        string defines = string.Concat(Enum.GetValues<Variant>()
            .Where(flag => (variant & flag) != 0).Select(flag => $"#define {flag.ToString().ToUpperInvariant()}\n"));
        string text = $"{defines}{Source("Common")}\n#line 1\n{Source(name)}";
        Compile(name, Gl.VertexStage, $"#version 330 core\n#define VERTEX\n{text}");
        Compile(name, Gl.FragmentStage, $"#version 330 core\n{text}");
        Gl.LinkProgram(program);
        Check(name, program, Gl.Linked, Gl.GetProgramiv, Gl.GetProgramInfoLog);
        Use();
        ReadUniforms(text);
    }

    public void Use() => Gl.UseProgram(program);

    public void Set(string name, Vector4 value) => uniforms.GetValueOrDefault(name)?.Set(value);

    public void Set(string name, Matrix4x4 value)
    {
        if (uniforms.TryGetValue(name, out var uniform)) Gl.UniformMatrix4fv(uniform.Place, 1, 0, &value);
    }

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        if (!uniforms.TryGetValue(name, out var uniform)) return;
        fixed (Vector4* first = values) Gl.Uniform4fv(uniform.Place, values.Length, first);
    }

    public void SetUnit(string name, uint unit)
    {
        if (uniforms.TryGetValue(name, out var uniform)) Gl.Uniform1i(uniform.Place, (int)unit);
    }

    static string Source(string name)
    {
        using var reader = new StreamReader(typeof(Shader).Assembly.GetManifestResourceStream($"{name}.glsl")
            ?? throw new ContentException($"There is no shader {name}.glsl below desktop/shaders."));
        return Regex.Replace(reader.ReadToEnd(), @"#include (\w+)", include => Source(include.Groups[1].Value));
    }

    static void Check(string name, uint thing, uint status,
        delegate* unmanaged<uint, uint, int*, void> ask, delegate* unmanaged<uint, int, int*, byte*, void> readLog)
    {
        int good, length;
        ask(thing, status, &good);
        if (good != 0) return;
        byte* log = stackalloc byte[TextRoom];
        readLog(thing, TextRoom, &length, log);
        string reason = Encoding.UTF8.GetString(log, length);
        throw new ContentException($"The shader {name}.glsl does not compile: {reason}");
    }

    void Compile(string name, uint stage, string text)
    {
        uint shader = Gl.CreateShader(stage);
        fixed (byte* bytes = Encoding.UTF8.GetBytes(text + '\0')) Gl.ShaderSource(shader, 1, &bytes, null);
        Gl.CompileShader(shader);
        Check(name, shader, Gl.Compiled, Gl.GetShaderiv, Gl.GetShaderInfoLog);
        Gl.AttachShader(program, shader);
        Gl.DeleteShader(shader);
    }

    void ReadUniforms(string source)
    {
        int count, length, size;
        uint type;
        byte* text = stackalloc byte[TextRoom];
        Gl.GetProgramiv(program, Gl.ActiveUniforms, &count);
        for (uint i = 0; i < count; i++)
        {
            Gl.GetActiveUniform(program, i, TextRoom, &length, &size, &type, text);
            string name = Encoding.UTF8.GetString(text, length).Replace("[0]", "");
            uniforms[name] = new(name, Gl.GetUniformLocation(program, text), type);
            var uniform = uniforms[name];
            if (!name.StartsWith('_')) continue;
            if (type == Gl.Sampler2D)
            {
                SetUnit(name, (uint)Textures.Count);
                Textures.Add(new(name, Shrinks: !source.Contains($"textureLod({name},", StringComparison.Ordinal)));
                continue;
            }
            fixed (Vector4* usual = &uniform.Usual) Gl.GetUniformfv(program, uniform.Place, usual);
            Values.Add(uniform);
        }
    }

    /// <summary>A texture that a shader reads. What it reads by textureLod never shrinks: it is read at full size.</summary>
    public sealed record Picture(string Name, bool Shrinks);

    /// <summary>One to four numbers that a shader reads.</summary>
    public sealed record Uniform(string Name, int Place, uint Type)
    {
        /// <summary>What the shader's text gives it.</summary>
        public Vector4 Usual;

        Vector4 present = new(float.NaN);

        public void Set(Vector4 value)
        {
            if (value == present) return;
            present = value;
            var set = Type switch
            {
                Gl.Float => Gl.Uniform1fv, Gl.Vec2 => Gl.Uniform2fv, Gl.Vec3 => Gl.Uniform3fv, _ => Gl.Uniform4fv,
            };
            set(Place, 1, &value);
        }
    }
}
