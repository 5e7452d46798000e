using System.IO.MemoryMappedFiles;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>A file's bytes at an address that never changes, for readers that look into them as long as they live. They must not look beyond.</summary>
public sealed unsafe class LastingBytes
{
    /// <summary>Keeps the part of the address space.</summary>
    private readonly SafeMemoryMappedViewHandle _memory;

    private LastingBytes(SafeMemoryMappedViewHandle view)
    {
        _memory = view;
        byte* start = null;
        view.AcquirePointer(ref start);
        Start = start;
    }

    public byte* Start { get; }

    /// <summary>Only what is looked at takes memory. Others may replace the file meanwhile, but not change it.</summary>
    public static LastingBytes OfFile(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        using var mapping = MemoryMappedFile.CreateFromFile(file, null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, leaveOpen: false);
#pragma warning disable CA2000 // its handle lives on in the result
        return new(mapping.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read).SafeMemoryMappedViewHandle);
#pragma warning restore CA2000
    }
}
